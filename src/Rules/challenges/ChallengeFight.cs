using static Clankdown.Rules.eRewardConditions;

namespace Clankdown.Rules;

/// <summary>A fight of a challenge.</summary>
public sealed class ChallengeFight : ChosenFight
{
    /// <param name="team">The player's robots.</param>
    /// <param name="newestWorks">How far the player has come in the career. The rivals fight as well as those there.</param>
    public ChallengeFight(CFight info, IEnumerable<RobotCardInfo> team, int newestWorks)
    {
        Info = info;
        Players = [.. team];
        Arena = info.m_SArena;
        Rules = new(info.Rules);
        Mind = $"{(eTiers)newestWorks}";
        Rivals = [.. info.Rivals];
        LaterRivals = [.. info.Challenge.m_fights.Skip(info.Number + 1).Select(next => next.Rivals)];
    }

    /// <summary>Its row in the table, and its place in the challenge.</summary>
    public CFight Info { get; }

    /// <summary>Whether its rule or a reward depends on how long it takes.</summary>
    internal bool JudgesTime => Rules.ContainsKey(SpecialRule.TimeGoal)
        || Info.m_rewards.Exists(reward => reward.m_eCondition is SURVIVE_X_SECONDS or DEFEAT_OPP_IN_TIME_X);

    public override int Batteries => Info.m_BatteryRequired;

    public override int Coins(bool isWon) => isWon ? Info.m_iCoinsGain : Balance.LostChallengeCoins;

    public override float Experience(int level, bool isWon) => Experience(Info, Info.Challenge.m_ListLevelBasedXpInfo, level, isWon);

    /// <summary>Pays for the tasks that the fight has done, and the group's big prize if all its rewards are won now. A fight that broke its rule wins nothing.</summary>
    internal override void Settle(FightAnalysisData report)
    {
        if (Info.IsRuleBroken(report))
            return;

        CRewardConditions judge = new(report);
        foreach ((int i, CReward reward) in Info.m_rewards.Index())
        {
            if (Info.IsWon(i) || !judge.IsMet(reward))
                continue;

            report.RewardsWon[i] = true;
            Info.Win(i);
            reward.Gift.Give(eProcessType.GRINDED);
        }
        if (report.RewardsWon.Contains(true))
            report.BigPrize = Info.Challenge.Category.GivePrize(Info.Challenge.m_iGroup);
    }
}
