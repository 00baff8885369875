using System.Globalization;

namespace Clankdown.Rules;

/// <summary>A robot's three specials, and the highest one that is unlocked.</summary>
public sealed class SpecialPower(string robotName)
{
    const string Separator = "||||";
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    public string m_strRobotName = robotName;

    public List<SpecialPowerData> SpecialPowerInfoList { get; } = [];

    /// <summary>The highest special that is unlocked; no level, whatever its name says.</summary>
    public eSpecialPowerType MaxSPUnlockLevel { get; set; }

    string Key => m_strRobotName + "_SP";

    public void AddData(eSpecialPowerType type, int damageLevel, string name) => SpecialPowerInfoList.Add(new SpecialPowerData(type, damageLevel, name));

    /// <summary>The level to which a special is upgraded.</summary>
    /// <param name="special">Counted from 0.</param>
    public int GetDamageLevel(int special) =>
        SpecialPowerInfoList.Count >= Specials ? SpecialPowerInfoList.ElementAtOrDefault(special)?.m_iDamageLevel ?? 0 : 0;

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key, Separator) is not { } record)
            return false;

        eSpecialPowerType unlocked = record.Enum<eSpecialPowerType>(0);
        if (!record.IsGood())
            return false;

        MaxSPUnlockLevel = unlocked;
        SpecialPowerInfoList.Clear();
        for (int i = 1; i < record.Count; i++)
        {
            SpecialPowerData special = new((eSpecialPowerType)(i - 1), damageLevel: 1);
            if (!special.LoadFromString(record[i]))
                record.Fail(i, "is no special");
            SpecialPowerInfoList.Add(special);
        }
        record.IsGood();        // reports damaged specials: they start at their first level, the others stay
        return true;
    }

    public void SaveToPrefs() => Prefs.Set(Key, string.Join(Separator, [ToString(), .. SpecialPowerInfoList]));

    public override string ToString() => MaxSPUnlockLevel.ToString();
}

/// <summary>One special of a robot and its upgrades.</summary>
public sealed class SpecialPowerData(eSpecialPowerType type = eSpecialPowerType.SP_1, int damageLevel = 0, string name = "")
{
    public const int MaxDamageLevel = 10;

    public eSpecialPowerType m_eSpecialPowerType = type;
    public int m_iDamageLevel = damageLevel;
    public string m_strSPName = name;

    /// <summary>0 to 10; anything else is ignored.</summary>
    public int DamageLevel { get => m_iDamageLevel; set => m_iDamageLevel = value is >= 0 and <= MaxDamageLevel ? value : m_iDamageLevel; }

    public bool LoadFromString(string data)
    {
        if (data.Split(SavedRecord.Separator, StringSplitOptions.TrimEntries) is not [var type, var level, ..]
            || SavedRecord.Member<eSpecialPowerType>(type) is not { } special
            || !int.TryParse(level, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int damageLevel))
            return false;

        m_eSpecialPowerType = special;
        DamageLevel = damageLevel;
        return true;
    }

    public override string ToString() => string.Join(SavedRecord.Separator, m_eSpecialPowerType, m_iDamageLevel);
}

/// <summary>A robot's three specials.</summary>
public enum eSpecialPowerType
{
    none = -1,
    SP_1,
    SP_2,
    SP_3,
    Max_COUNT,
}
