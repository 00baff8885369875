namespace Clankdown.Rules;

/// <content>One-time offers, rewards, synergies and questions about what the player owns.</content>
public sealed partial class PlayerGameData
{
    public bool IsCardOwned(eProductCategory category, string cardName) => category switch
    {
        eProductCategory.SUPPORT_CARD => Strings.TryParseMember(cardName, out eSupportCardID card) && OwnSupportCardNameList.Contains(card),
        eProductCategory.ROBOT_CARD => Strings.TryParseMember(cardName, out eRobotCardName robot) && OwnedRobotCardNameList.Contains(robot),
        _ => false,
    };

    public List<ePassiveSkills> OwnedSynergyList { get; } = [];
    /// <summary>Robots, support cards and buffs, with all copies.</summary>
    public int CardCount => m_robotCards.Concat(m_supportCards).Concat(m_buffCards).Sum(copies => copies);

    public List<eRobotCardName> OwnedRobotCardNameList { get; private set; } = [];
    public List<eSupportCardID> OwnSupportCardNameList { get; private set; } = [];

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

    public void PopulateOwnRobotCardList() =>
        OwnedRobotCardNameList = [.. m_robotCards.Index().Where(card => card.Item > 0).Select(card => (eRobotCardName)card.Index)];

    public void PopulateSupportCardList() =>
        OwnSupportCardNameList = [.. m_supportCards.Index().Where(card => card.Item > 0).Select(card => (eSupportCardID)card.Index)];

    public void PopulateOwnSynergyList()
    {
        OwnedSynergyList.Clear();
        foreach (eRobotCardName robot in OwnedRobotCardNameList)
            UpdateOwnedSynergyList(robot);
    }

    /// <summary>Adds the synergies of a robot for which the player has all robots.</summary>
    public void UpdateOwnedSynergyList(eRobotCardName robot)
    {
        foreach (ePassiveSkills skill in PassiveSkills.Instance.GetMatchingTeamSkills(robot))
            if (!OwnedSynergyList.Contains(skill) && PassiveSkills.Instance.GetSkillInfo(skill) is { } info && OwnsAllRobotsOf(info))
                OwnedSynergyList.Add(skill);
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
