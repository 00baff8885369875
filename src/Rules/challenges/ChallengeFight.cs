using static Clankdown.Rules.eRewardConditions;

namespace Clankdown.Rules;

/// <summary>A fight of a challenge, as the player can enter it now.</summary>
public sealed class ChallengeFight : ChosenFight
{
    public ChallengeFight(CFight info)
    {
        Info = info;
        Arena = info.m_SArena;
        Rules = new(info.Rules);
        Mind = $"{(eTiers)Career.Reached.Works}";
        Rivals = [.. info.Rivals];
        LaterRivals = [.. info.Challenge.m_fights.Skip(info.Number + 1).Select(next => next.Rivals)];
    }

    /// <summary>Its row in the table, and its place in the challenge.</summary>
    public CFight Info { get; }

    /// <summary>Whether its rule or a reward depends on how long it takes.</summary>
    internal bool JudgesTime => Rules.ContainsKey(SpecialRule.TimeGoal)
        || Info.m_rewards.Exists(reward => reward.m_eCondition is SURVIVE_X_SECONDS or DEFEAT_OPP_IN_TIME_X);

    public override int Coins(bool isWon) => isWon ? Info.m_iCoinsGain : (int)GameCalculation.Instance.Number("lost_challenge_coins");

    public override float Experience(int level, bool isWon) => Experience(Info, Info.Challenge.m_ListLevelBasedXpInfo, level, isWon);

    internal override void Settle(FightAnalysisData report) => new CRewardConditions(report).Judge();
}
