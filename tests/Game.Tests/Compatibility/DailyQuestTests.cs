/*
 * Plays through a small quest system read from two files: a set is drawn, its task is filled by
 * events of earning, and the set is replaced when its hour is over. Time moves only by
 * Clock.Real.Advance, and App.Step lets the system notice it.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Two sets of one task each; none stays out of the draw.</summary>
public sealed class DailyQuestTests : GameTest
{
    const int Section = DailyQuestSystem.FirstSection;

    /// <summary>
    /// Both sets have the same task, so the test holds whichever is drawn. In 3:6 the upper end is
    /// left out, which gives a limit of 3, 4 or 5.
    /// </summary>
    const string Sets = """
        #Global_Starts
        2
        0
        #Global_Ends
        #Quest_Set_Starts
        1|1
        #Quest
        1|Earn;DIGI_POINTS;9|{}|3:6|0:0
        #Quest_Set_Ends
        #Quest_Set_Starts
        2|1
        #Quest
        1|Earn;DIGI_POINTS;9|{}|3:6|0:0
        #Quest_Set_Ends
        #EOF
        """;

    [Fact]
    public void A_set_is_counted_for_an_hour_and_the_next_one_drawn()
    {
        Table("quest_system/daily_quest_system.txt", "#non_reapeating_quest_limit\n0\n#Sections\n1\n#EOF");
        Table("quest_system/daily_quest_system_section_0.txt", Sets);
        Start();
        DailyQuestSystem daily = DailyQuestSystem.Instance;
        daily.ActivateSection(Section, bAutoAccept: true);
        Quest task = daily.ActiveSet!.QuestList[0];
        int limit = int.Parse(task.progressStr.Split(':')[0]);
        Assert.InRange(limit, 3, 5);

        // One short of the limit: with a limit of 4 this reads 3/4 and cannot be claimed yet.
        QuestTarget.FireOnEarnEvent(ePurchaseType.DIGI_POINTS, eProcessType.GRINDED, limit - 1);
        Assert.Equal(($"{limit - 1}/{limit}", false), (task.progressFormat, task.IsWaitingForClaim));
        QuestTarget.FireOnEarnEvent(ePurchaseType.DIGI_POINTS, eProcessType.GRINDED, 1);
        Assert.True(task.IsWaitingForClaim);

        int drawn = 0;
        DailyQuestSystem.OnDailyQuestSystemTimeExpiredEvent += (_, _) => drawn++;
        for (int hour = 0; hour < 5; hour++)
        {
            // One second more than the hour, so that each round ends exactly one set.
            Clock.Real.Advance(3601);
            App.Step();
        }
        Assert.Equal((5, true), (drawn, daily.ActiveSet!.IsActive));
    }
}
