namespace Clankdown.Rules;

/// <summary>A robot that the player owns, with its level, rank and upgrades. Callers save after their last change.</summary>
public sealed class PlayerRobotCardInfo : RobotCardInfo
{
    const int MostCopies = GameCalculation.MaxPromotionsAvailable + 1;

    public PlayerRobotCardInfo(string robotName) : base(robotName, false)
    {
        m_eRobotName = Strings.ParseEnum(eRobotCardName.none, robotName);
        Energy = new RobotBattery(m_eRobotName);
        LoadRobotCardData();
    }

    public float CurrentXP { get; set; }
    public RobotBattery Energy { get; }

    /// <summary>Spare copies that can still be spent on promotions.</summary>
    public int ExtraCards
    {
        get
        {
            int copies = Math.Clamp((int)PlayerGameData.Instance.GetRobotCardQuantity(m_eRobotName), 1, MostCopies);
            int promotionsLeft = GameCalculation.MaxPromotionsAvailable - (int)RobotRank;
            return Math.Min(copies - 1, promotionsLeft);
        }
    }

    string Key => m_strRobotName + "_card";

    public void LoadRobotCardData()
    {
        if (!LoadFromPrefs())
        {
            BeginAnew();
            LoadUpgrades();          // a card that is damaged costs neither specials nor battery
            SaveToPrefs();
        }

        StructRobotBasicInfo robot = RobotCatalogue.Instance[m_eRobotName];
        TakeFixedValues(robot);
        TakeBaseValues(robot);
    }

    /// <summary>Health and power may have been rebalanced since the card was saved. What the robot has gained changes by the same share.</summary>
    void TakeBaseValues(StructRobotBasicInfo robot)
    {
        if (BaseAPS is not { Armor: > 0, Power: > 0 })
            return;

        UpdateRobotHealthByPercentage(robot.health / BaseAPS.Armor);
        UpdateRobotDamageByPercentage(robot.damage / BaseAPS.Power);
        BaseAPS = new APS(robot.health, robot.damage);
    }

    /// <summary>Whether the player has a support card of this kind that was made for this robot.</summary>
    public bool isPlayerHaveThisTypeOfCard(eSupportCardType type) => PlayerGameData.Instance.OwnSupportCardNameList.Exists(id => IsMadeForThis(id, type));

    /// <summary>The player has any card that was made for this robot.</summary>
    internal bool HasSupport => isPlayerHaveThisTypeOfCard(eSupportCardType.Health) || isPlayerHaveThisTypeOfCard(eSupportCardType.Damage)
        || isPlayerHaveThisTypeOfCard(eSupportCardType.Battery_Regeneration);

    /// <summary>The same among the cards chosen for the next fight.</summary>
    public bool isThisCardBoosted(eSupportCardType type) =>
        Garage.Instance.Boosts.Exists(id => SupportCardInfo.Instance.IsPlayerHaveThisCard(id) && IsMadeForThis(id, type));

    /// <summary>The bonus of the player's support cards on each new point: a card bought early helps as much in the end as one bought late.</summary>
    public float HelpFor(eSupportCardType type)
    {
        float factor = 1;
        foreach (StructSupportCard card in SupportCardInfo.Instance.OwnedFor(m_eRobotName))
            if (card.m_eSupportCardType == type)
                factor *= 1 + card.m_fPercentage;
        return factor;
    }

    public void UpdateRobotStats(StructSupportCard card) => ApplyCard(card, card.m_fPercentage);

    /// <summary>Reads what the player has made of the robot. The record also has its reach, grade, size and sound, but those in roster.csv count.</summary>
    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        eRobotCardName robot = record.Enum<eRobotCardName>(0);
        eRobotRanks rank = record.Enum<eRobotRanks>(1);
        int level = record.Int(2, 0, GameCalculation.MostLevels);
        eRobotBehavior behavior = record.Enum<eRobotBehavior>(4);
        APS baseAps = new(record.Float(6), record.Float(7)), aps = new(record.Float(8), record.Float(9));
        float experience = record.Float(10);
        bool hasIcon = record.Count > 17 && record.Int(17) == 1;
        if (!record.IsGood())
            return false;

        m_eRobotName = robot;
        m_strRobotName = robot.ToString();
        m_strDisplayName = robot + "_name";
        RobotRank = rank;
        CurrentLevel = level;
        CurrentXP = experience;
        RobotBehavior = behavior;
        (BaseAPS, m_objAPS) = (baseAps, aps);
        bPassiveSkillIconVisible = hasIcon;
        LoadUpgrades();
        return true;
    }

    public void SaveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Prefs.Set(Key, ToString());
        m_objSpecialPower.SaveToPrefs();
        Energy.SaveToPrefs();
    }

    public override string ToString() => string.Join(SavedRecord.Separator,
        m_strRobotName, RobotRank, CurrentLevel, HitReach, RobotBehavior, RobotCardType,
        BaseAPS.Armor, BaseAPS.Power, m_objAPS.Armor, m_objAPS.Power, CurrentXP, m_strDisplayName,
        m_fInnerRadious, m_fRobotHeight, m_fOuterRadious, RobotSoundType, (int)RobotRank, bPassiveSkillIconVisible ? 1 : 0);

    /// <summary>The parts that are saved in records of their own.</summary>
    void LoadUpgrades()
    {
        if (!m_objSpecialPower.LoadFromPrefs())
            UpdateSpecialPowerLevel();
        AddMissingSpecials();
        Energy.LoadFromPrefs();
    }

    internal void ApplyCard(StructSupportCard card, float percentage)
    {
        switch (card.m_eSupportCardType)
        {
            case eSupportCardType.Health:
                m_objAPS.IncreaseHealthByPercentage(percentage);
                break;
            case eSupportCardType.Damage:
                m_objAPS.IncreaseDamageByPercentage(percentage);
                break;
            case eSupportCardType.Battery_Regeneration:
                Energy.UpdateBatteryFillingTimeBy(percentage);
                break;
        }
    }

    bool IsMadeForThis(eSupportCardID id, eSupportCardType type) =>
        SupportCardInfo.Instance.GetSupportCardDetail(id) is { m_eSupportCardInfluenceType: eSupportCardInfluenceType.Catagery_Robots } card
        && card.m_eSupportCardType == type && card.AppliesTo(m_eRobotName);
}
