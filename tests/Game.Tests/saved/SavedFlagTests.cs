using System.Reflection;

namespace Clankdown.Tests;

public sealed class SavedFlagTests : GameTest
{
    [Fact]
    public void Saved_flags_are_kept_where_others_look_for_them()
    {
        Assert.Equal([0, 1, 2], ReturnReward.Places);
        Assert.False(Prefs.Has("LocalPushRewardArray"));
        ReturnReward.Places = [-1, 1, 2];
        Assert.Equal("-1,1,2", Prefs.GetText("LocalPushRewardArray"));
        VideoPlayer.HasAgreed = true;
        Assert.Equal(1, Prefs.GetInt("LegalInfo"));
    }

    /// <summary>Two in one place would forget each other: a lesson that was given would end another one.</summary>
    [Fact]
    public void Each_saved_flag_has_a_place_of_its_own()
    {
        PropertyInfo[] flags = [.. typeof(Explained).GetProperties().Where(flag => flag.CanWrite)];
        Array.ForEach(flags, flag => flag.SetValue(null, false));
        foreach (PropertyInfo flag in flags)
        {
            flag.SetValue(null, true);
            Assert.Equal([flag], flags.Where(other => (bool)other.GetValue(null)!));
            flag.SetValue(null, false);
        }
        Assert.NotEmpty(flags);
    }

    [Theory]
    [InlineData(null, true, Lesson.FirstFight)]
    [InlineData(0, false, Lesson.Over)]
    [InlineData(1, true, Lesson.OpenTeam)]
    public void The_tutorial_goes_on_where_it_stood(int? stored, bool isActive, Lesson lesson)
    {
        Prefs.Set("FTUECheckPoint", 2);
        if (stored is { } value)
            Prefs.Set("FTUEActive", value);
        else
            Prefs.Delete("FTUEActive");
        Course.Now.Resume();
        Assert.Equal((isActive, lesson), (Course.IsActive, Course.Now.Lesson));
    }

    [Fact]
    public void Text_parsing_ignores_spaces_and_letter_case()
    {
        Assert.True(Strings.IsSame(" Ronin", "ronin "));
        Assert.Equal((0, 12), (Strings.ToInt("12a"), Strings.ToInt(" 12 ")));
        Assert.Equal((1.5f, 0), (Strings.ToFloat("1.5"), Strings.ToFloat("1,5")));
        Assert.Equal(("00:59", "02:05"), (Strings.MinutesAndSeconds(59.5f), Strings.MinutesAndSeconds(3725)));
        Assert.Equal((eTiers.Tier1, null), (Strings.FindMember<eTiers>(" tier1 "), Strings.FindMember<eTiers>("1")));
    }
}
