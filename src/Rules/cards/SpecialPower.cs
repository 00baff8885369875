namespace Clankdown.Rules;

/// <summary>A robot's three specials, and the highest one that is unlocked.</summary>
public sealed class SpecialPower(string robotName)
{
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    public string m_strRobotName = robotName;

    /// <summary>All three, in their order.</summary>
    public List<SpecialPowerData> SpecialPowerInfoList { get; } =
        [.. Enumerable.Range(0, Specials).Select(i => new SpecialPowerData((eSpecialPowerType)i, 1, Texts.Of($"{robotName}_sp{i + 1}_title")))];

    /// <summary>The highest special that is unlocked; no level, whatever its name says.</summary>
    public eSpecialPowerType MaxSPUnlockLevel { get; set; }

    string Key => m_strRobotName + "_SP";

    /// <summary>The level to which a special is upgraded.</summary>
    /// <param name="special">Counted from 0.</param>
    public int GetDamageLevel(int special) => SpecialPowerInfoList[special].DamageLevel;

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    public override string ToString() => MaxSPUnlockLevel.ToString();

    void Fields(SavedRecord saved)
    {
        MaxSPUnlockLevel = saved.Enum("open", MaxSPUnlockLevel);
        foreach (SpecialPowerData special in SpecialPowerInfoList)
            special.DamageLevel = saved.Int($"{special.m_eSpecialPowerType}", special.DamageLevel, 0, SpecialPowerData.MaxDamageLevel);
    }
}

/// <summary>One special of a robot and its upgrades.</summary>
public sealed class SpecialPowerData(eSpecialPowerType type, int damageLevel, string name)
{
    public const int MaxDamageLevel = 10;

    public eSpecialPowerType m_eSpecialPowerType = type;
    public int m_iDamageLevel = damageLevel;
    public string m_strSPName = name;

    /// <summary>0 to 10; anything else is ignored.</summary>
    public int DamageLevel { get => m_iDamageLevel; set => m_iDamageLevel = value is >= 0 and <= MaxDamageLevel ? value : m_iDamageLevel; }
}
