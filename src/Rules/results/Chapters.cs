namespace Clankdown.Rules;

/// <summary>How fights advance the tutorial: from chapter to chapter, and out of it.</summary>
public static class Chapters
{
    extension(Course course)
    {
        /// <summary>A fight of the career was chosen. The first one teaches; a player who returns to it later finds an ordinary fight.</summary>
        public void MarkFirstFight() =>
            ThisFight.IsFirst = Course.IsActive && PlayerGameData.Instance is { m_PlayingTier: 0, m_PlayingLadder: 0, m_CurrentFight: 0 };

        /// <summary>The chapter's fight was won, and its reward collected. The second and the third fight end the tutorial.</summary>
        public void EndChapter()
        {
            switch (course.Chapter)
            {
                case FTUE_CHECKPOINT.CHECKPOINT_0:
                    course.ChapterDone?.Invoke();
                    course.Lesson = MenuLesson.OpenQuests;
                    break;
                case FTUE_CHECKPOINT.CHECKPOINT_3:
                    course.End();
                    TauntData story = PlayerGameData.Instance.m_TauntData;
                    story.SetTierIntro(0, 1);
                    story.SetLadderElement(0, 0, 1);
                    story.SaveToPrefs();
                    PromotionalDeals.Instance.RefreshDeals();
                    break;
                case FTUE_CHECKPOINT.CHECKPOINT_5:
                    course.End();
                    break;
            }
        }

        public void End()
        {
            course.ChapterDone?.Invoke();
            Course.IsActive = false;
            (course.Chapter, course.State) = (FTUE_CHECKPOINT.CHECKPOINT_END, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1);
            StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Neural_Linking, 1, null, (int)LEVEL.LEVEL_1);
            StatsData.Instance.AchievementRobotPurchased();         // those of the lessons were not reported
        }
    }
}
