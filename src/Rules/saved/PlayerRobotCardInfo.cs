namespace Clankdown.Rules;

/// <summary>A robot that the player owns, with its level, rank and upgrades. Callers save after their last change.</summary>
public sealed class PlayerRobotCardInfo : RobotCardInfo
{
    const int MostCopies = GameCalculation.MaxPromotionsAvailable + 1;

    public PlayerRobotCardInfo(eRobotCardName robot) : base(robot)
    {
        Energy = new RobotBattery(m_eRobotName);
        bool isSaved = SavedRecord.Load(Key, Fields);

        // records of their own: a card that is damaged costs neither specials nor battery
        m_objSpecialPower.LoadFromPrefs();
        UpdateSpecialPowerLevel();
        Energy.LoadFromPrefs();
        if (!isSaved)
            SaveToPrefs();
    }

    public float CurrentXP { get; set; }
    public RobotBattery Energy { get; }

    public override APS CurrentAPS => StrengthAt(CurrentLevel, RobotRank);

    /// <summary>Spare copies that can still be spent on promotions.</summary>
    public int ExtraCards
    {
        get
        {
            int copies = Math.Clamp((int)m_eRobotName.Copies, 1, MostCopies);
            int promotionsLeft = GameCalculation.MaxPromotionsAvailable - (int)RobotRank;
            return Math.Min(copies - 1, promotionsLeft);
        }
    }

    string Key => m_strRobotName + "_card";

    /// <summary>Its armour and power at a level and a rank, with what the player's support cards add.</summary>
    public APS StrengthAt(int level, eRobotRanks rank)
    {
        APS own = GameCalculation.Instance.GetAPS(m_eRobotName, level, rank);
        return SupportCardInfo.Overclocked(m_eRobotName, new(own.Armor * HelpFor(eSupportCardType.Health), own.Power * HelpFor(eSupportCardType.Damage)));
    }

    /// <summary>Adds experience, and the levels for which it is enough. Saves the robot.</summary>
    public void Learn(float experience)
    {
        CurrentXP += experience;
        while (!isMaxLevelReach() && GameCalculation.Instance.GetXpRequiredForLevelUp(CurrentLevel + 1) is var needed && needed <= CurrentXP)
        {
            CurrentXP -= needed;
            CurrentLevel++;
        }
        UpdateSpecialPowerLevel();
        SaveToPrefs();
    }

    /// <summary>The support cards that were made for it, whether the player has them or not.</summary>
    public List<StructSupportCard> SupportCards => SupportCardInfo.Instance.GetSupportCardListForRobot(m_eRobotName);

    /// <summary>Cards for all robots do not count.</summary>
    public override int SupportOf(eSupportCardType kind)
    {
        if (SupportCards.Find(card => card.m_eSupportCardType == kind && card.IsOwned) is not { } own)
            return 0;

        return own.IsOverclocked ? 2 : 1;
    }

    public void SaveToPrefs()
    {
        SavedRecord.Save(Key, Fields);
        m_objSpecialPower.SaveToPrefs();
        Energy.SaveToPrefs();
    }


    /// <summary>What the player has made of the robot. Everything else is in the tables, or computed.</summary>
    void Fields(SavedRecord saved)
    {
        RobotRank = saved.Enum("rank", RobotRank);
        CurrentLevel = saved.Int("level", CurrentLevel, least: 1);
        CurrentXP = saved.Float("xp", CurrentXP);
    }

    float HelpFor(eSupportCardType type) =>
        SupportCardInfo.OwnedFor(m_eRobotName, type).Aggregate(1f, (factor, card) => factor * (1 + card.m_fPercentage));
}
