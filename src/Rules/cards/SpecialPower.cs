namespace Clankdown.Rules;

/// <summary>A robot's three specials, and the highest one that is unlocked.</summary>
public sealed class SpecialPower(eRobotCardName robot)
{
    /// <summary>All three, in their order.</summary>
    public List<SpecialPowerData> SpecialPowerInfoList { get; } = [new(eSpecialPowerType.SP_1), new(eSpecialPowerType.SP_2), new(eSpecialPowerType.SP_3)];

    /// <summary>The highest special that is unlocked; no level, whatever its name says.</summary>
    public eSpecialPowerType MaxSPUnlockLevel { get; set; }

    string Key => $"{robot}_SP";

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
public sealed class SpecialPowerData(eSpecialPowerType type)
{
    public const int MaxDamageLevel = 10;

    public eSpecialPowerType m_eSpecialPowerType => type;

    /// <summary>0 to 10; anything else is ignored.</summary>
    public int DamageLevel { get; set => field = value is >= 0 and <= MaxDamageLevel ? value : field; } = 1;
}
