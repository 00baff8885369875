using static Clankdown.Rules.eRewardConditions;

namespace Clankdown.Rules;

/// <summary>What the tasks of a challenge ask of a fight, and which of them it has done. <see cref="ChallengeFight"/> pays for them.</summary>
public sealed class CRewardConditions(FightAnalysisData fight)
{
    /// <summary>Records each reward that was newly won in the fight. One task asks for the win; a lost fight can be good enough for the others.</summary>
    public bool[] checkRewardConditions()
    {
        if (fight.Chosen is not ChallengeFight { Info: var info })
            return fight.RewardsWon;

        foreach ((int i, CReward reward) in info.m_rewards.Index())
            if (!info.IsWon(i) && IsMet(reward))
            {
                fight.RewardsWon[i] = true;
                ChallengePrefs.ModifyChFtRecord(info.Challenge.m_skey, info.Number, i);
            }
        return fight.RewardsWon;
    }

    /// <summary>How much of a task was done, and how much it asks for; null if it is not done bit by bit.</summary>
    public (int Done, int Asked)? Progress(CReward reward)
    {
        int x = Strings.ToInt(reward.m_sConditionValue);
        return reward.m_eCondition switch
        {
            SURVIVE_X_SECONDS => ((int)fight.m_fFightTime, x),
            BLOCK_X_TIMES => (fight[Tally.Guards], x),
            BLOCK_X_TIMES_SUCCESSFULLY => (fight[Tally.BlowsGuarded], x),
            USE_HEAVY_ATTACK_MIN_X => (fight[Tally.HeavyBlows], x),
            USE_LIGHT_ATTACK_MIN_X => (fight[Tally.LightBlows], x),
            MISS_OPP_X_USING_HEAVY_ATTACK => (fight[Tally.HeavyMisses], x),
            MISS_OPP_X_USING_LIGHT_ATTACK => (fight[Tally.LightMisses], x),
            USE_SPECIAL_X_Y_TIMES when Special(reward.m_sConditionValue) is (int special, int times) => (fight[Tally.FirstSpecials + special], times),
            _ => null,
        };
    }

    bool IsMet(CReward reward)
    {
        if (Progress(reward) is (int done, int asked))
            return done >= asked;

        string value = reward.m_sConditionValue;
        int x = Strings.ToInt(value);
        return reward.m_eCondition switch
        {
            DEFEAT_OPP_IN_TIME_X => fight.m_fFightTime <= x,
            DEFEAT_OPP_WITH_X_HP => fight.Beaten.Exists(rival => 100 * rival.PlayersHealth >= Strings.ToFloat(value)),
            USE_SPECIAL_X_OPP_Y_HP_Remaining => Special(value) is (int special, int health)
                && fight.m_objOpponentRobotAnalysisData.Any(rival => rival.HealthAtSpecials[special] <= health),
            USE_SPECIAL_MOVE_X_FINISH_OPP => Special(value) is (int special, _) && fight.Beaten.Exists(rival => rival.By.SpecialIndex() == special),
            NO_DAMAGE => fight[Tally.BlowsTaken] == 0,
            USE_HEAVY_ATTACK_FINISH_OPP => fight.Beaten.Exists(rival => rival.By.IsHeavy()),
            USE_HEAVY_ATTACK_MAX_X => fight[Tally.HeavyBlows] <= x,
            USE_LIGHT_ATTACK_FINISH_OPP => fight.Beaten.Exists(rival => rival.By.IsLight()),
            USE_LIGHT_ATTACK_MAX_X => fight[Tally.LightBlows] <= x,
            FIGHT_WITHOUT_SPECIAL => fight.Specials == 0,
            WIN_FIGHT => fight.IsWon,
            _ => false,
        };
    }

    /// <summary>"SP1-2": the special, counted from 0, and its number.</summary>
    static (int Special, int Figure)? Special(string value)
    {
        string[] parts = value.ToUpperInvariant().Split('-', StringSplitOptions.TrimEntries);
        int special = Array.IndexOf(["SP1", "SP2", "SP3"], parts[0]);
        return special < 0 ? null : (special, Strings.ToInt(parts.ElementAtOrDefault(1)));
    }
}
