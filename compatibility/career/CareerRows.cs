/*
 * Turns rows of the older files into experience steps, modifiers and rivals, for whichever kind of
 * file has them. Experience and Modifier fall back on an empty object if a row is short or
 * invalid, while Rival gives null so that its caller can turn the fight down. Rival takes the
 * place of its first field, as a row may hold several rivals side by side.
 */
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

    /// <summary>Thirteen fields from this one on; null if one of them is invalid.</summary>
    public static RivalRobotCardInfo? Rival(TableRow row, int field)
    {
        // Joined with & so that all thirteen fields are read, even after a bad one.
        bool isGood = row.Enum(field, "robot", out eRobotCardName robot)
            & row.Enum(field + 1, "card type", out eRobotCardTypes grade)
            & row.Int(field + 2, "level", out int level)
            & row.Enum(field + 3, "rank", out eRobotRanks rank)
            & row.Int(field + 4, "armour", out int armor)
            & row.Int(field + 5, "power", out int power)
            & row.Int(field + 6, "first special", out int special1)
            & row.Int(field + 7, "second special", out int special2)
            & row.Int(field + 8, "third special", out int special3)
            & row.Enum(field + 9, "first tag type", out AI_Type first)
            & row.Enum(field + 10, "second tag type", out AI_Type later)
            & row.Enum(field + 11, "first support card", out eOpponentSupportCard card1)
            & row.Enum(field + 12, "second support card", out eOpponentSupportCard card2);
        if (!isGood)
            return null;

        // The name picks the robot; level, rank, strength and grade then come from the row.
        RivalRobotCardInfo rival = new($"{robot}") { CurrentLevel = level, RobotRank = rank, BaseAPS = new(armor, power) };
        rival.m_eRobotCardType = grade;
        // None is left out, so the list has 0 to 2 cards. If only the second field names a card,
        // it becomes the first in the list.
        rival.SupportCards.AddRange(((eOpponentSupportCard[])[card1, card2]).Where(card => card != eOpponentSupportCard.None));
        foreach ((int i, int damage) in ((int[])[special1, special2, special3]).Index())
            rival.m_objSpecialPower.SpecialPowerInfoList[i].DamageLevel = damage;
        // Has to stay after the loop, when all three damage levels are in place.
        rival.UpdateSpecialPowerLevel();
        (rival.m_tagTypeInitial, rival.m_tagTypeAfter) = (first, later);
        return rival;
    }
}
