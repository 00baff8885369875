using static Clankdown.Rules.eRewardConditions;

namespace Clankdown.Rules;

/// <summary>Decides which of a challenge's rewards a fight has earned, and pays them.</summary>
public sealed class CRewardConditions(FightAnalysisData fight)
{
    CFight? Info => (fight.Chosen as ChallengeFight)?.Info;

    /// <summary>
    /// Judges the fight if it is one of a challenge, and pays what was won, also the group's big prize if all its rewards are won now. A fight that broke its rule wins nothing.
    /// The caller saves payment and record in one write.
    /// </summary>
    public void Judge()
    {
        if (Info is not { } info || info.IsRuleBroken(fight))
            return;

        checkRewardConditions();
        if (!fight.RewardsWon.Contains(true))
            return;

        GiveFightRewards(info);
        if (info.Challenge.IsGroupWon)
            GiveMegaReward(info.Challenge.Category, info.Challenge.m_iGroup);
    }

    /// <summary>Records each reward that was newly won in the fight. One task asks for the win; a lost fight can be good enough for the others.</summary>
    public bool[] checkRewardConditions()
    {
        if (Info is not { } info)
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

    void GiveMegaReward(CCategory category, int group)
    {
        eRobotCardName robot = category.GetRewardForGroup(group);
        if (robot == eRobotCardName.none || ChallengePrefs.IsMegaRewardRecieved(category.m_sKey, group))
            return;

        fight.BigPrize = robot;
        new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.GRINDED);
        ChallengePrefs.ModifyMegaRewardRecord(category.m_sKey, group);
    }

    void GiveFightRewards(CFight info)
    {
        foreach ((int i, CReward reward) in info.m_rewards.Index())
            if (fight.RewardsWon[i])
                reward.Gift.Give(eProcessType.GRINDED);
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
