using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.eFightRewardCatagery;

namespace Clankdown.Game;

/// <summary>Which pages follow a fight, and the start of the game. <see cref="MainMenuContoller.ShowNext"/> shows them.</summary>
public static class NextPages
{
    /// <summary>The page on which the menu opens after a fight. After a won fight of the career, more pages come before and after it.</summary>
    public static string After(FightAnalysisData fight) => fight.Chosen switch
    {
        ExhibitionFight exhibition => exhibition.WayBack,
        ChallengeFight => fight.End == FightEnd.Left ? CHALLENGE_PREFIGHT_SCREEN : CHALLENGE_RESULT_SCREEN,
        _ => PREFIGHT_SCREEN,
    };

    /// <summary>The pages in their order. After the last comes the main menu, or in the tutorial a lesson.</summary>
    public static IEnumerable<string> InOrder()
    {
        if (SceneChange.IsFromStart && FindUnpaidWin() is { } unpaid)
            return AfterUnpaidWin(unpaid);

        if (Last.WonPlace is { } won)
            return AfterWin(won);

        if (Course.IsActive)
            return [];

        return SceneChange.IsFromStart ? AfterStart() : [SceneChange.Page];         // that of a lost fight, an exhibition or a challenge
    }

    static IEnumerable<string> AfterStart()
    {
        DailyCalendar.PutRight(GameDate.Today);
        if (GameVariables.IsOn("daily_rewards") && !DailyCalendar.IsCollected(GameDate.Today))
            yield return DAILY_REWARD_SCREEN;
    }

    /// <summary>Back to the career. Each page is only chosen when the one before it is done.</summary>
    static IEnumerable<string> AfterWin(CareerPlace won)
    {
        if (Course.IsActive && Course.Now.Lesson < Lesson.FirstReward)
            Course.Now.Lesson = Lesson.FirstReward; // the game was closed before it was paid
        if (IsDue(FightReward))                     // after the tutorial, it is usually paid on the way to the menu
            yield return FIGHT_REWARD_SCREEN;
        MenuLesson.DidFight();
        if (Course.IsActive)
            yield break;

        yield return PREFIGHT_SCREEN;               // crosses out the beaten team; the next fight begins there, too
        if (!won.EndsLadder)
            yield break;

        if (won.EndsWorks && PlayerGameData.Instance.m_TauntData.CompleteTier(won.Works))
            yield return TIER_UNLOCK_SCREEN;
        if (IsDue(LadderReward) || IsDue(TierReward))
            yield return FIGHT_REWARD_SCREEN;

        bool hasOpenedWorks = Career.Reached == won.Next;
        if (won.EndsWorks && !hasOpenedWorks)
        {
            yield return TIER_SELECTION_SCREEN;
        }
        else if (Explained.Home)                    // otherwise to the main menu, which the tutorial has skipped
        {
            LadderScreen.Works = Career.Playing.Works;
            yield return LADDER_SELECTION_SCREEN;
        }
    }

    static FightAnalysisData Last => FightAnalysisData.Last;

    static bool IsDue(eFightRewardCatagery kind) => FightRewardSystem.Instance.isThereAnyRewardForThisCatagery(kind);

    /// <summary>The game may have been closed before all rewards of a won fight were collected.</summary>
    static CareerPlace? FindUnpaidWin() =>
        FightRewardSystem.Instance.m_FightRewardList.Find(reward => Career.IsFightWon(reward.Place) && !reward.IsCollected)?.Place;

    /// <summary>Continues as right after that fight. If the player has gone on to other works since, only the reward is shown.</summary>
    static IEnumerable<string> AfterUnpaidWin(CareerPlace won)
    {
        FightAnalysisData fight = FightAnalysisData.Begin(new CareerFight(won));
        bool isStillThere = Career.Playing.Works == won.Works || Career.Playing == new CareerPlace(won.Works + 1, 0);
        if (!isStillThere)
            return [FIGHT_REWARD_SCREEN];

        fight.End = FightEnd.Won;
        LadderScreen.Works = won.Works;
        return AfterWin(won);
    }
}
