using static Clankdown.Rules.eFightRewardCatagery;

namespace Clankdown.Game;

/// <summary>Which pages follow a fight, and the start of the game. <see cref="MainMenuContoller.ShowNext"/> opens them.</summary>
public sealed class NextPages(MainMenuContoller menu)
{
    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    /// <summary>Each opens a page, in their order. After the last comes the main menu, or in the tutorial a lesson.</summary>
    public IEnumerable<Action> InOrder()
    {
        if (Fights.Last is not { } last)
            return Rewards.UnpaidWin is { } unpaid ? AfterUnpaidWin(unpaid) : AfterStart();

        return last is { IsWon: true, Chosen: CareerFight won } ? AfterWin(won) : AfterOtherFight(last);
    }

    IEnumerable<Action> AfterStart()
    {
        if (!MenuRules.MayGoAnywhere)
            yield break;

        if (Balance.HasDailyRewards && !DailyCalendar.IsCollected(GameDate.Today))
            yield return menu.StartAt<DailyRewardScreen>;
    }

    /// <summary>
    /// The game was closed before all rewards of this fight were collected: it continues as right after the fight.
    /// If the player has gone on to other works since, only the reward is shown.
    /// </summary>
    IEnumerable<Action> AfterUnpaidWin(CareerPlace won)
    {
        bool isStillThere = Career.Playing.Works == won.Works || Career.Playing == new CareerPlace(won.Works + 1, 0);
        return isStillThere ? AfterWin(Career.FightAt(won)) : [() => OpenReward(won)];
    }

    /// <summary>After a lost fight of the career, an exhibition, a challenge, and any fight that the player has left.</summary>
    IEnumerable<Action> AfterOtherFight(FightAnalysisData fight)
    {
        if (!MenuRules.MayGoAnywhere)
            yield break;

        yield return fight.Chosen switch
        {
            ExhibitionFight { IsFromCareer: false } => menu.StartAt<LandingScreen>,
            ChallengeFight left when fight.End == FightEnd.Left => () => menu.StartAt(typeof(ChallengePrefightScreen), left.Info),
            ChallengeFight => menu.StartAt<ChallengeResultScreen>,
            _ => menu.StartAt<PreFightScreen>,
        };
    }

    /// <summary>Back to the career. Each page is only chosen when the one before it is done.</summary>
    IEnumerable<Action> AfterWin(CareerFight fight)
    {
        CareerPlace won = fight.Place;
        if (Rewards.Owes(won, FightReward))             // after the tutorial, it is usually paid on the way to the menu
            yield return () => OpenReward(won);
        if (!MenuRules.MayGoAnywhere)
            yield break;

        if (!won.EndsLadder)
        {
            yield return menu.StartAt<PreFightScreen>;
            yield break;
        }
        yield return () => menu.StartAt(typeof(LadderDoneScreen), fight);
        if (won.EndsWorks && Saved.Story.CompleteTier(won.Works))
            yield return menu.StartAt<TierUnlockScreen>;
        if (Rewards.Owes(won, LadderReward) || Rewards.Owes(won, TierReward))
            yield return () => OpenReward(won);

        bool hasOpenedWorks = Career.Reached == won.Next;
        if (won.EndsWorks && !hasOpenedWorks)
            yield return menu.StartAt<TierSelectScreen>;
        else if (Explained.Home)                        // otherwise to the main menu, which the tutorial has skipped
            yield return menu.StartAt<LadderScreen>;
    }

    void OpenReward(CareerPlace won) => menu.StartAt(typeof(FightRewardScreen), won);
}
