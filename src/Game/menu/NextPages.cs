using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.eFightRewardCatagery;

namespace Clankdown.Game;

/// <summary>Which pages follow a fight, and the start of the game. <see cref="MainMenuContoller.ShowNext"/> shows them.</summary>
public static class NextPages
{
    /// <summary>The page on which the menu opens after a fight. After a won fight of the career, more pages come before and after it.</summary>
    public static string After(FightAnalysisData fight) => fight.Terms.Mode switch
    {
        eGameModes.EXHIBITION => fight.Terms.WayBack,
        eGameModes.CHALLENGES => fight.End == FightEnd.Left ? CHALLENGE_PREFIGHT_SCREEN : CHALLENGE_RESULT_SCREEN,
        _ => PREFIGHT_SCREEN,
    };

    /// <summary>The pages in their order. Each is only chosen when the one before it is done. After the last comes the main menu, or in the tutorial a lesson.</summary>
    public static IEnumerable<string> InOrder()
    {
        if (SceneChange.Page == "")
            ResumeWin();
        if (Last.Won != null)
        {
            if (Course.IsActive && Course.Now.Lesson < Lesson.FirstReward)
                Course.Now.Lesson = Lesson.FirstReward;         // the game was closed before it was paid
            if (IsDue(FightReward))
                yield return FIGHT_REWARD_SCREEN;               // only in the tutorial: later it is paid on the way to the menu, unless the game was closed
            MenuLesson.DidFight();
        }
        if (Course.IsActive)
            yield break;                                        // the next lesson opens its own page

        if (SceneChange.Page == "")                             // the game was started
        {
            DailyCalendar.PutRight(GameDate.Today);
            if (GameVariables.IsOn("daily_rewards") && !DailyCalendar.IsCollected(GameDate.Today))
                yield return DAILY_REWARD_SCREEN;
            yield break;
        }
        if (Last.Won is not { } won)                            // a lost fight, an exhibition, a challenge
        {
            yield return SceneChange.Page;
            yield break;
        }

        yield return PREFIGHT_SCREEN;                           // crosses out the beaten team
        if (!won.EndsLadder)
            yield break;                                        // the next fight begins on the same page

        if (IsDue(LadderReward))
            yield return FIGHT_REWARD_SCREEN;
        if (!won.EndsWorks)
        {
            if (Explained.HomeShown != 0)                       // otherwise to the main menu, which the tutorial has skipped
                yield return LADDER_SELECTION_SCREEN;
            yield break;
        }

        if (PlayerGameData.Instance.m_TauntData.CompleteTier(won.Works))
            yield return TIER_UNLOCK_SCREEN;
        if (IsDue(TierReward))
            yield return FIGHT_REWARD_SCREEN;
        yield return TIER_SELECTION_SCREEN;
    }

    static FightAnalysisData Last => FightAnalysisData.Last;

    static bool IsDue(eFightRewardCatagery kind) => FightRewardSystem.Instance.isThereAnyRewardForThisCatagery(kind);

    /// <summary>If the game was closed before all rewards of a won fight were collected, continues as right after that fight.</summary>
    static void ResumeWin()
    {
        if (FightRewardSystem.Instance.m_FightRewardList.Find(reward => Career.IsFightWon(reward.Place) && !reward.IsCollected) is not { } due)
            return;

        CareerPlace won = due.Place;
        FightAnalysisData fight = FightAnalysisData.Begin(new(won, []));
        if (Career.Playing.Works == won.Works || Career.Playing == new CareerPlace(won.Works + 1, 0))
        {
            fight.End = FightEnd.Won;
            LadderScreen.Works = won.Works;
            SceneChange.Page = PREFIGHT_SCREEN;
        }
        else
        {
            SceneChange.Page = FIGHT_REWARD_SCREEN;             // of works long left: the reward alone
        }
    }
}
