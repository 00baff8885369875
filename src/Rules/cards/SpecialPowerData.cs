/*
 * Holds one special's type, level and name, and turns the type and level into a short text and
 * back. ToString writes what LoadFromString reads, so their order and separator must stay the same
 * in both.
 */
using System.Globalization;

namespace Clankdown.Rules;

/// <summary>One special of a robot and its upgrades.</summary>
public sealed class SpecialPowerData(eSpecialPowerType type = eSpecialPowerType.SP_1, int damageLevel = 0, string name = "")
{
    public const int MaxDamageLevel = 10;

    public eSpecialPowerType m_eSpecialPowerType = type;
    public int m_iDamageLevel = damageLevel;
    public string m_strSPName = name;

    /// <summary>0 to 10; anything else is ignored.</summary>
    public int DamageLevel { get => m_iDamageLevel; set => m_iDamageLevel = value is >= 0 and <= MaxDamageLevel ? value : m_iDamageLevel; }

    /// <summary>
    /// Parses both parts before it sets either, so false leaves the special unchanged. Further
    /// parts are ignored. A level outside the range, such as 11, still returns true: the type is
    /// taken, but the old level stays.
    /// </summary>
    public bool LoadFromString(string data)
    {
        if (data.Split(SavedRecord.Separator, StringSplitOptions.TrimEntries) is not [var type, var level, ..]
            || !Strings.TryParseMember(type, out eSpecialPowerType special)
            || !int.TryParse(level, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int damageLevel))
            return false;

        m_eSpecialPowerType = special;
        DamageLevel = damageLevel;
        return true;
    }

    public override string ToString() => string.Join(SavedRecord.Separator, m_eSpecialPowerType, m_iDamageLevel);
}
