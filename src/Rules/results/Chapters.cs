namespace Clankdown.Game;

/// <content>From chapter to chapter, and out of the tutorial.</content>
public sealed partial class Course
{
    /// <summary>Whatever the display still shows of a chapter is over.</summary>
    public Action? ChapterDone;

    /// <summary>The tutorial runs, and is in this chapter.</summary>
    public static bool IsIn(FTUE_CHECKPOINT chapter) => Globals.IsFTUEActive && Now.Chapter == chapter;

    /// <summary>The first fight of the career is chosen, or another. The first teaches, also whoever comes back to it later.</summary>
    public void MarkFirstFight()
    {
        Globals.m_IsFirstFight = PlayerGameData.Instance is { m_PlayingTier: 0, m_PlayingLadder: 0, m_CurrentFight: 0 };
        if (Globals.m_IsFirstFight && !Globals.IsFTUEActive)
            (Chapter, State) = (FTUE_CHECKPOINT.CHECKPOINT_0, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2);
    }

    /// <summary>The chapter's fight is won, and what it brought is collected. The second and the third fight end the tutorial.</summary>
    public void EndChapter()
    {
        switch (Chapter)
        {
            case FTUE_CHECKPOINT.CHECKPOINT_0:
                ChapterDone?.Invoke();
                Lesson = MenuLesson.OpenQuests;
                break;
            case FTUE_CHECKPOINT.CHECKPOINT_3:
                End();
                TauntData story = PlayerGameData.Instance.m_TauntData;
                story.SetTierIntro(0, 1);
                story.SetLadderElement(0, 0, 1);
                story.SaveToPrefs();
                PromotionalDeals.Instance.RefreshDeals();
                break;
            case FTUE_CHECKPOINT.CHECKPOINT_5:
                End();
                break;
        }
    }

    public void End()
    {
        ChapterDone?.Invoke();
        Globals.IsFTUEActive = false;
        (Chapter, State) = (FTUE_CHECKPOINT.CHECKPOINT_END, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1);
        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Neural_Linking, 1, null, (int)LEVEL.LEVEL_1);
    }
}
