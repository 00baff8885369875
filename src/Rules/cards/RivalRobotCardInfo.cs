namespace Clankdown.Rules;

/// <summary>A robot that fights against the player.</summary>
public sealed class RivalRobotCardInfo(eRobotCardName robot) : RobotCardInfo(robot)
{
    /// <summary>Its support cards. They are only shown: what they add is in its strength already.</summary>
    public List<eOpponentSupportCard> SupportCards { get; init; } = [];

    public override int SupportOf(eSupportCardType kind) => kind switch
    {
        eSupportCardType.Health => Times(eOpponentSupportCard.HealthCard, eOpponentSupportCard.HealthBoostCard),
        eSupportCardType.Damage => Times(eOpponentSupportCard.DamageCard, eOpponentSupportCard.DamageBoostCard),
        _ => 0,
    };

    /// <summary>Reads a rival of a fight. The fight's row has what all its rivals have in common.</summary>
    internal static RivalRobotCardInfo Read(Row fight, StructRobotBasicInfo robot, float health, float power)
    {
        fight.Int("level", out int level);
        fight.Enum("rank", out eRobotRanks rank);
        fight.Enums("cards", out List<eOpponentSupportCard> cards);
        fight.Int("special_1_level", out int first);
        fight.Int("special_2_level", out int second);
        fight.Int("special_3_level", out int third);
        RivalRobotCardInfo rival = new(robot.robotName)
        {
            CurrentLevel = Math.Min(level, robot.MaxLevel),
            RobotRank = rank,
            BaseAPS = new APS(MathF.Round(health), MathF.Round(power)),
            SupportCards = cards.FindAll(card => card != eOpponentSupportCard.None),
        };
        rival.LearnSpecials(first, second, third);
        return rival;
    }

    int Times(eOpponentSupportCard once, eOpponentSupportCard twice)
    {
        if (SupportCards.Contains(twice))
            return 2;

        return SupportCards.Contains(once) ? 1 : 0;
    }

    /// <summary>Opens the specials of its level, and takes how strong they are.</summary>
    void LearnSpecials(params ReadOnlySpan<int> levels)
    {
        for (int i = 0; i < levels.Length; i++)
            m_objSpecialPower.SpecialPowerInfoList[i].DamageLevel = levels[i];
        UpdateSpecialPowerLevel();
    }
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
