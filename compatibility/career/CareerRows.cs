namespace Clankdown.Compatibility;

/// <summary>What the files of tiers and those of challenges have in common.</summary>
static class CareerRows
{
    /// <summary>Two fields; if there are fewer, both stay 0.</summary>
    public static LevelBasedXp Experience(TableRow row) =>
        row.Count > 1 && row.Int(0, "level", out int level) & row.Float(1, "experience factor", out float factor)
            ? new() { levelUpTo = level, xpMulFac = factor } : new();

    /// <summary>Two fields; a modifier that cannot be read changes nothing.</summary>
    public static GameModifier Modifier(TableRow row) =>
        row.Count > 1 && row.Enum(0, "modifier", out eGameModifiers modifier) & row.Float(1, "parameter", out float value)
            ? new() { gameModifier = modifier, param = value } : new();

    /// <summary>Thirteen fields from this one on; false if one of them is invalid.</summary>
    public static bool Rival(TableRow row, int field, out StructOpponenetRobotInfo rival)
    {
        rival = new();
        return row.Enum(field, "robot", out rival.m_eRobotName)
            & row.Enum(field + 1, "card type", out rival.m_eCardType)
            & row.Int(field + 2, "level", out rival.m_iLevel)
            & row.Enum(field + 3, "rank", out rival.m_iPromotions)
            & row.Int(field + 4, "armour", out rival.m_iHealth)
            & row.Int(field + 5, "power", out rival.m_iDamage)
            & row.Int(field + 6, "first special", out rival.m_iSP1_level)
            & row.Int(field + 7, "second special", out rival.m_iSP2_level)
            & row.Int(field + 8, "third special", out rival.m_iSP3_level)
            & row.Enum(field + 9, "first tag type", out rival.m_tagTypeInitial)
            & row.Enum(field + 10, "second tag type", out rival.m_tagTypeAfter)
            & row.Enum(field + 11, "first support card", out rival.m_eSupportCard_1)
            & row.Enum(field + 12, "second support card", out rival.m_eSupportCard_2);
    }
}
