using static Clankdown.Rules.eFightRewardCatagery;

namespace Clankdown.Game;

/// <summary>Which pages follow a fight, and the start of the game. <see cref="MainMenuContoller.ShowNext"/> opens them.</summary>
public sealed class NextPages(MainMenuContoller menu)
{
    static FightAnalysisData Last => FightAnalysisData.Last;

    /// <summary>Each opens a page, in their order. After the last comes the main menu, or in the tutorial a lesson.</summary>
    public IEnumerable<Action> InOrder()
    {
        if (SceneChange.IsFromStart && FightRewardSystem.Instance.UnpaidWin is { } unpaid)
            return AfterUnpaidWin(unpaid);

        if (Last.WonPlace is { } won)
            return AfterWin(won);

        if (Course.IsActive)
            return [];

        return SceneChange.IsFromStart ? AfterStart() : [AfterFight()];
    }

    IEnumerable<Action> AfterStart()
    {
        DailyCalendar.PutRight(GameDate.Today);
        if (GameVariables.IsOn("daily_rewards") && !DailyCalendar.IsCollected(GameDate.Today))
            yield return Open<DailyRewardScreen>;
    }

    /// <summary>After a lost fight of the career, an exhibition, a challenge, and any fight that the player has left.</summary>
    Action AfterFight() => Last.Chosen switch
    {
        ExhibitionFight { IsFromCareer: false } => Open<LandingScreen>,
        ChallengeFight => Last.End == FightEnd.Left ? Open<ChallengePrefightScreen> : Open<ChallengeResultScreen>,
        _ => Open<PreFightScreen>,
    };

    /// <summary>Back to the career. Each page is only chosen when the one before it is done.</summary>
    IEnumerable<Action> AfterWin(CareerPlace won)
    {
        if (Course.IsActive && Course.Now.Lesson < Lesson.FirstReward)
            Course.Now.Lesson = Lesson.FirstReward; // the game was closed before it was paid
        if (Owes(won, FightReward))                 // after the tutorial, it is usually paid on the way to the menu
            yield return () => Open<FightRewardScreen, CareerPlace>(won);
        MenuLesson.DidFight();
        if (!won.EndsLadder)
            menu.Screen<PreFightScreen>().Won = won;
        if (Course.IsActive)
            yield break;

        if (!won.EndsLadder)
        {
            yield return Open<PreFightScreen>;
            yield break;
        }

        yield return () => Open<LadderDoneScreen, CareerPlace>(won);
        if (won.EndsWorks && PlayerGameData.Instance.m_TauntData.CompleteTier(won.Works))
            yield return Open<TierUnlockScreen>;
        if (Owes(won, LadderReward) || Owes(won, TierReward))
            yield return () => Open<FightRewardScreen, CareerPlace>(won);

        bool hasOpenedWorks = Career.Reached == won.Next;
        if (won.EndsWorks && !hasOpenedWorks)
        {
            yield return Open<TierSelectScreen>;
        }
        else if (Explained.Home)                    // otherwise to the main menu, which the tutorial has skipped
        {
            LadderScreen.Works = Career.Playing.Works;
            yield return Open<LadderScreen>;
        }
    }

    /// <summary>The game was closed before all rewards of this fight were collected: it continues as right after the fight. If the player has gone on to other works since, only the reward is shown.</summary>
    IEnumerable<Action> AfterUnpaidWin(CareerPlace won)
    {
        bool isStillThere = Career.Playing.Works == won.Works || Career.Playing == new CareerPlace(won.Works + 1, 0);
        return isStillThere ? AfterWin(won) : [() => Open<FightRewardScreen, CareerPlace>(won)];
    }

    static bool Owes(CareerPlace won, eFightRewardCatagery kind) => FightRewardSystem.Instance.Owes(won, kind);

    // nothing leads back to these pages

    void Open<T>() where T : BaseScreen => menu.Open<T>(updateList: false);

    void Open<T, TThing>(TThing thing) where T : BaseScreen<TThing> => menu.Open<T, TThing>(thing, updateList: false);
}
