namespace Clankdown.Rules;

/// <content>How fights advance the tutorial: from chapter to chapter, and out of it.</content>
public sealed partial class Course
{
    /// <summary>The chapter's fight was won, and its reward collected. The second and the third fight end the tutorial.</summary>
    public void EndChapter()
    {
        switch (Chapter)
        {
            case FTUE_CHECKPOINT.CHECKPOINT_0:
                ChapterDone?.Invoke();
                BeginChapter(FTUE_CHECKPOINT.CHECKPOINT_1);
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
        IsActive = false;
        BeginChapter(FTUE_CHECKPOINT.CHECKPOINT_END);
        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Neural_Linking, 1, null, (int)LEVEL.LEVEL_1);
        StatsData.Instance.AchievementRobotPurchased();         // those of the lessons were not reported
    }
}
