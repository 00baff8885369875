namespace Clankdown.Rules;

/// <summary>A robot's card: what its file says, and its current values. Every robot in a fight or on a card is one.</summary>
public partial class RobotCardInfo
{
    const int UpgradePrices = SpecialPowerData.MaxDamageLevel;

    public string m_strRobotName = "";
    public string m_strDisplayName = "";
    public eRobotRanks m_eRobotRank;
    public int m_iMaxLevel;     // the level cap
    public APS m_objAPS = new();
    public APS m_objBoostedAPS = new();
    public SpecialPower m_objSpecialPower;
    public eRobotCardName m_eRobotName = eRobotCardName.none;
    public float m_fInnerRadious;
    public float m_fOuterRadious;
    public float m_fRobotHeight;
    public List<SPMoveUpgradeCost> m_SPMoveUpgradeCost = [];
    public bool bPassiveSkillIconVisible;
    public APS newAps = new();
    public APS equalizeAps = new();

    public RobotCardInfo() => m_objSpecialPower = new SpecialPower("");

    public RobotCardInfo(string name, bool loadDataFromFile)
    {
        m_strRobotName = name;
        m_objSpecialPower = new SpecialPower(name);
        if (loadDataFromFile)
            ReadRobotCardData(name);
    }

    public string RobotDisplayName => Texts.Of(m_strDisplayName);
    public eRobotSoundType RobotSoundType { get; set; } = eRobotSoundType.None;
    public RobotHitReachType HitReach { get; set; }
    public eRobotBehavior RobotBehavior { get; set; }
    public int NoOfPromotionsDone { get; set; }
    public int CurrentLevel { get; set; }
    public eRobotCardTypes RobotCardType { get; set; }
    public APS BaseAPS { get; set; } = new();
    public APS MaxAPs { get; set; } = new();

    /// <summary>Normal to Elite5; anything else is ignored.</summary>
    public eRobotRanks RobotRank
    {
        get => m_eRobotRank;
        set => m_eRobotRank = value is >= eRobotRanks.Normal and <= eRobotRanks.Elite5 ? value : m_eRobotRank;
    }

    /// <summary>Current armour and power, recalculated each time: boosts come and go.</summary>
    public APS CurrentAPS
    {
        get
        {
            modifyBoostAps();
            return newAps;
        }
    }

    public bool isMaxLevelReach() => CurrentLevel >= m_iMaxLevel;

    public void modifyBoostAps()
    {
        float armor = m_objAPS.Armor, power = m_objAPS.Power;
        if (Preparation.Instance.IsEqualized)
        {
            armor += equalizeAps.Armor;
            power += equalizeAps.Power;
        }

        m_objBoostedAPS.UpdateHealthAndDamage(
            SupportCardInfo.Instance.GetBoostPercentageForRobot(m_eRobotName, eSupportCardType.Health) * armor,
            SupportCardInfo.Instance.GetBoostPercentageForRobot(m_eRobotName, eSupportCardType.Damage) * power);
        newAps.UpdateHealthAndDamage(Math.Max(0, armor + m_objBoostedAPS.Armor), Math.Max(0, power + m_objBoostedAPS.Power));
    }

    /// <summary>Sets the strength of a robot from a level and a rank.</summary>
    public void SetInitialAPS(APS? initial_aps)
    {
        if (initial_aps == null)
            return;

        BaseAPS.UpdateHealthAndDamage(initial_aps.Armor, initial_aps.Power);
        m_objAPS.UpdateHealthAndDamage(initial_aps.Armor, initial_aps.Power);
        Utility.DEBUG_LOG($"### DES SetInitialAPS {m_strRobotName}");
        Utility.DEBUG_LOG(FormattableString.Invariant($"### DES SetInitialAPS BaseAPS Armor{BaseAPS.Armor} Power {BaseAPS.Power}"));
        Utility.DEBUG_LOG(FormattableString.Invariant($"### DES SetInitialAPS CurrentAPS Armor{m_objAPS.Armor} Power {m_objAPS.Power}"));
        modifyBoostAps();
    }

    /// <summary>Unlocks the highest special for the level; what is unlocked stays so.</summary>
    public void UpdateSpecialPowerLevel()
    {
        for (eSpecialPowerType special = eSpecialPowerType.SP_3; special > m_objSpecialPower.MaxSPUnlockLevel; special--)
            if (CurrentLevel >= GameCalculation.Instance.GetUnlockLevel(special, RobotCardType))
                m_objSpecialPower.MaxSPUnlockLevel = special;
    }

    public void UpdateRobotHealth(float value) => m_objAPS.Armor += value;
    public void UpdateRobotDamage(float value) => m_objAPS.Power += value;
    public void UpdateRobotHealthByPercentage(float factor) => m_objAPS.Armor *= factor;
    public void UpdateRobotDamageByPercentage(float factor) => m_objAPS.Power *= factor;
}
