namespace Clankdown.Rules;

/// <summary>One rival robot of a fight.</summary>
public sealed class StructOpponenetRobotInfo
{
    public eRobotCardName m_eRobotName = eRobotCardName.none;
    public eRobotCardTypes m_eCardType;
    public int m_iLevel;
    public eRobotRanks m_iPromotions;
    public int m_iHealth;
    public int m_iDamage;
    public int m_iSP1_level;
    public int m_iSP2_level;
    public int m_iSP3_level;
    public AI_Type m_tagTypeInitial = AI_Type.NORMAL;
    public AI_Type m_tagTypeAfter = AI_Type.NORMAL;
    public eOpponentSupportCard m_eSupportCard_1 = eOpponentSupportCard.None;
    public eOpponentSupportCard m_eSupportCard_2 = eOpponentSupportCard.None;

    /// <summary>The robot's two support cards, including empty places.</summary>
    public eOpponentSupportCard[] SupportCards => [m_eSupportCard_1, m_eSupportCard_2];

    /// <summary>Reads a rival. The fight's row has what all its rivals have in common.</summary>
    internal static StructOpponenetRobotInfo Read(Row fight, StructRobotBasicInfo robot, float health, float power)
    {
        string[] cards = fight["cards"].Split(':');
        StructOpponenetRobotInfo rival = new()
        {
            m_eRobotName = robot.robotName,
            m_eCardType = robot.cardType,
            m_iHealth = (int)MathF.Round(health),
            m_iDamage = (int)MathF.Round(power),
            m_eSupportCard_1 = Strings.FindMember<eOpponentSupportCard>(cards[0]) ?? eOpponentSupportCard.None,
            m_eSupportCard_2 = Strings.FindMember<eOpponentSupportCard>(cards.ElementAtOrDefault(1)) ?? eOpponentSupportCard.None,
        };
        fight.Int("level", out int level);
        rival.m_iLevel = Math.Min(level, robot.MaxLevel);
        fight.Enum("rank", out rival.m_iPromotions);
        fight.Int("special_1_level", out rival.m_iSP1_level);
        fight.Int("special_2_level", out rival.m_iSP2_level);
        fight.Int("special_3_level", out rival.m_iSP3_level);
        return rival;
    }

    internal RivalRobotCardInfo MakeCard(float healthFactor, float powerFactor)
    {
        RivalRobotCardInfo card = new(m_eRobotName.ToString())
        {
            SupportCards = SupportCards,
            RobotCardType = m_eCardType,
            CurrentLevel = m_iLevel,
            RobotRank = m_iPromotions,
            BaseAPS = new APS(healthFactor * m_iHealth, powerFactor * m_iDamage),
        };
        List<SpecialPowerData> specials = card.m_objSpecialPower.SpecialPowerInfoList;
        specials[0].DamageLevel = m_iSP1_level;
        specials[1].DamageLevel = m_iSP2_level;
        specials[2].DamageLevel = m_iSP3_level;
        card.UpdateSpecialPowerLevel();
        return card;
    }

    public override string ToString() =>
        $"m_eRobotName {m_eRobotName} m_eCardType {m_eCardType} m_iLevel {m_iLevel} m_iPromotions {m_iPromotions} m_iHealth {m_iHealth} m_iDamage {m_iDamage} "
        + $"m_iSP1_level {m_iSP1_level} m_iSP2_level {m_iSP2_level} m_iSP3_level {m_iSP3_level} m_tagTypeInitial {m_tagTypeInitial} m_tagTypeAfter {m_tagTypeAfter} "
        + $"m_eSupportCard_1 {m_eSupportCard_1} m_eSupportCard_2 {m_eSupportCard_2} ";
}

/// <summary>The support card that a rival robot fights with.</summary>
public enum eOpponentSupportCard
{
    None = -1,
    HealthCard,
    DamageCard,
    HealthBoostCard,
    DamageBoostCard,
    MaxCards,
}

/// <summary>A rival robot's job in its tag team, in the files of fights. All rivals have the same.</summary>
public enum AI_Type
{
    NONE,
    TANK = 2,
    DPS = 4,
    NIGHT_WATCHMAN = 8,
    NORMAL = 16,
}
