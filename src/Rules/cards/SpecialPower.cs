namespace Clankdown.Rules;

/// <summary>A robot's three specials, and the highest one that is unlocked.</summary>
public sealed class SpecialPower(string robotName)
{
    const string Separator = "||||";
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    public string m_strRobotName = robotName;

    public List<SpecialPowerData> SpecialPowerInfoList { get; } = [];
    public eSpecialPowerType MaxSPUnlockLevel { get; set; }

    string Key => m_strRobotName + "_SP";

    public void AddData(eSpecialPowerType type, int damageLevel, string name) => SpecialPowerInfoList.Add(new SpecialPowerData(type, damageLevel, name));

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
