/*
 * Turns game objects into event names and fields and hands them to Statistics, which drops some by
 * tutorial state: "FTUE" is written only while the course is active, "Quest_Completed" only when
 * it is not. Nothing is stored here, so a repeated call writes a repeated line.
 */
namespace Clankdown.Game;

/// <summary>What is written down of tasks, medals, exhibitions and the tutorial's lessons.</summary>
static class TaskStatistics
{
    /// <summary>
    /// Names written for the lessons. A lesson without an entry passes unrecorded in NoteLesson,
    /// but makes NoteSkipped throw.
    /// </summary>
    static readonly Dictionary<Lesson, string> Lessons = new()
    {
        [Lesson.LightBlow] = "Tap_Light",
        [Lesson.HeavyBlow] = "Swipe_Heavy",
        [Lesson.LightCombo] = "Tap3",
        [Lesson.HeavyCombo] = "Swipe3",
        [Lesson.TagIn] = "Tap_Robot_Icon",
        [Lesson.GuardBlow] = "Block",
        [Lesson.FillFirst] = "Fight_To_SP1",
        [Lesson.FirstSpecial] = "Tap_SP1",
        [Lesson.FillSecond] = "Fight_To_SP2",
        [Lesson.SecondSpecial] = "Tap_SP2",
        [Lesson.FillThird] = "Fight_To_SP3",
        [Lesson.ThirdSpecial] = "Tap_SP3",
        [Lesson.OpenQuests] = "Quest_Tap",
        [Lesson.GoToShop] = "Shop",
        [Lesson.OpenTeam] = "Edit_Team",
        [Lesson.LeaveTeam] = "Silver_Robot_Equipped",
    };

    public static void NoteLesson(Lesson done)
    {
        if (Lessons.TryGetValue(done, out string? name))
            Statistics.Note("FTUE", name);
    }

    public static void NoteSkipped(Lesson lesson) => Statistics.Note("Skip_Tutorial", Lessons[lesson]);

    /// <summary>
    /// Depends on the state at the time of the call; states other than these write nothing.
    /// </summary>
    public static void Note(Quest quest)
    {
        switch (quest.State)
        {
            case Quest.QuestState.QuestWaitingForClaim:
                Statistics.Note("Quest_Completed", MainMenuContoller.Instance != null ? "Menu" : Career.Playing, quest.TextId);
                break;
            // Must precede the priced case, whose pattern also matches FREE and would write -1 as
            // currency, amount and balance.
            case Quest.QuestState.QuestSkipped when quest.Terms.SkipPrice is (ePurchaseType.FREE, _):
                Statistics.Note("Skip_Quest", quest.TextId, "FREE");
                break;
            case Quest.QuestState.QuestSkipped when quest.Terms.SkipPrice is var (currency, price):
                // Any currency but GOLD_POINTS counts as DigiPoint here.
                eRewardTypes kind = currency == ePurchaseType.GOLD_POINTS ? eRewardTypes.GoldPoint : eRewardTypes.DigiPoint;
                Statistics.NoteSpent("Skip_Quest", currency, price, quest.TextId, kind);
                break;
        }
    }

    /// <summary>Those of a fight are not counted here.</summary>
    public static void NoteMedal(ACHIEVEMENTS medal)
    {
        if (MainMenuContoller.Instance != null)
            Statistics.Note("Achievement_Unlock", medal);
    }

    /// <summary>
    /// Writes nothing unless the exhibition is in transit.
    /// </summary>
    public static void Note(Exhibition exhibition)
    {
        if (exhibition.IsInTransit)
            Statistics.Note("DE_Fight_Start", exhibition.player, exhibition.opponent);
    }

    /// <summary>
    /// One field is passed, so MoneyLine adds ten semicolons before "Source", which makes eleven
    /// fields.
    /// </summary>
    public static void NotePay(Exhibition exhibition) =>
        Statistics.NoteEarned("DE_Collect_Reward", eRewardTypes.DigiPoint, exhibition.Reward, ePurchaseType.DIGI_POINTS);
}
