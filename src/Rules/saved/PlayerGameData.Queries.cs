namespace Clankdown.Rules;

/// <content>One-time offers, rewards, synergies and questions about what the player owns.</content>
public sealed partial class PlayerGameData
{
    public List<eRobotCardName> OwnedRobotCardNameList => [.. m_robotCards.Index().Where(card => card.Item > 0).Select(card => (eRobotCardName)card.Index)];
    public List<eSupportCardID> OwnSupportCardNameList => [.. m_supportCards.Index().Where(card => card.Item > 0).Select(card => (eSupportCardID)card.Index)];

    /// <summary>The synergies for which the player has all robots.</summary>
    public List<ePassiveSkills> OwnedSynergyList => PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, OwnedRobotCardNameList);

    /// <summary>Robots, support cards and buffs, with all copies.</summary>
    public int CardCount => m_robotCards.Concat(m_supportCards).Concat(m_buffCards).Sum(copies => copies);

    public bool GetFreeCoinValue(eFreeCoins offer) => m_freeCoin[(int)offer];
    public bool GetFreeEnergyValue(eFreeEnergy offer) => m_freeEnergy[(int)offer];
    public bool CheckIsRewardCollected(int id) => (uint)id < m_FightRewards.Length && m_FightRewards[id];

    public void SetFreeCoinValue(eFreeCoins offer, bool value)
    {
        m_freeCoin[(int)offer] = value;
        SaveToPrefs();
    }

    public void SetFreeEnergyValue(eFreeEnergy offer, bool value)
    {
        m_freeEnergy[(int)offer] = value;
        SaveToPrefs();
    }

    public void SetFightRewardAsCollected(int id, bool value)
    {
        if ((uint)id >= m_FightRewards.Length)
            return;

        m_FightRewards[id] = value;
        SaveToPrefs();
    }

    public bool OwnsAllRobotsOf(SkillInfo skill) => skill.robotList is { Count: > 0 } robots && robots.TrueForAll(robot => GetRobotCardQuantity(robot) > 0);

    /// <summary>Whether a reward is within the limits that game variables set, if they set any.</summary>
    public static bool IsValidReward(eRewardTypes reward, int quantity)
    {
        if (GameVariables.Get("check_reward_limit")?.Trim().ToUpperInvariant() != "Y")
            return true;

        return reward switch
        {
            eRewardTypes.EnergyCard => quantity <= Limit("reward_energy_units_limit"),
            eRewardTypes.DigiPoint => quantity <= Limit("reward_digi_points_limit"),
            eRewardTypes.GoldPoint => quantity <= Limit("reward_gold_points_limit"),
            _ => true,
        };

        static int Limit(string variable) => Strings.ToInt(GameVariables.Get(variable));
    }
}
