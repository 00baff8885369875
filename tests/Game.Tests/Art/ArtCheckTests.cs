using Clankdown.Art;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Robots move well and effects behave, on every body that shows them.</summary>
public sealed class ArtCheckTests
{
    [Fact]
    public void Clips_keep_feet_joints_and_blows_where_they_belong()
    {
        string[] all = [.. StyleTable.Of(ContentFolder.Shipped).Styles, .. Roster.Of(ContentFolder.Shipped).All.Select(robot => robot.Id)];
        Random.Shared.Shuffle(all);
        Assert.Empty(MoveCheck.Run([string.Join(',', all.Take(Amount.Of(sample: 6, full: all.Length)))]));
    }

    [Fact]
    public void In_real_fights_nobody_jumps_about_or_stands_in_the_rival() => Assert.Empty(FightCheck.Run([$"{Amount.Of(sample: 3, full: 40)}"]));

    [Fact]
    public void Effects_end_cost_little_and_hide_nothing_for_long() => Assert.Empty(EffectCheck.Run([]));

    [Fact]
    public void Every_place_can_be_read_before_and_after_its_foreman_is_beaten()
    {
        foreach (string name in ContentFolder.Shipped.List("arenas").Where(path => path.Count(c => c == '/') == 1))
            foreach (bool won in new[] { false, true })
                Assert.NotEmpty(ArenaReader.Load(ContentFolder.Shipped, name["arenas/".Length..], won).Keys);
    }
}
