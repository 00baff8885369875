namespace Clankdown.Rules;

/// <summary>A reward of a challenge fight, and what has to be done for it.</summary>
public sealed partial class CReward
{
    const char Between = '-';
    const string NoValue = "NA";

    public eRewardConditions m_eCondition = eRewardConditions.NONE;
    public string m_sRewardTextId = "";

    /// <summary>The parameters of the task: "NA", a number, or the name of a special and a count joined by "-".</summary>
    public string m_sConditionValue = NoValue;

    public eRewardTypes m_eRewardType = eRewardTypes.None;

    /// <summary>The name of a card, or an amount.</summary>
    public string m_sRewardValue = "";

    /// <summary>Reads five fields from this one on; false if one of them is invalid.</summary>
    public bool Read(TableRow row, int field)
    {
        m_sRewardTextId = row[field + 1];
        m_sConditionValue = row[field + 2];
        m_sRewardValue = row[field + 4];
        return row.Enum(field, "task", out m_eCondition) & row.Enum(field + 3, "reward", out m_eRewardType) && IsPayable(row, field + 4);
    }

    /// <summary>The task, in words.</summary>
    public string GetRewardText()
    {
        if (Strings.IsSame(m_sConditionValue, NoValue))
            return Texts.Of(m_sRewardTextId);

        return m_sConditionValue.Split(Between, StringSplitOptions.TrimEntries) switch
        {
            [var only] => Texts.Say($"{m_sRewardTextId}|{only}"),
            [var special, var count] => Texts.Say($"{m_sRewardTextId}|{special}|{count}"),
            _ => "",
        };
    }

    bool IsPayable(TableRow row, int field) => m_eRewardType switch
    {
        eRewardTypes.RobotCard => row.Enum(field, "robot", out eRobotCardName _),
        eRewardTypes.SupportCard => row.Enum(field, "support card", out eSupportCardID _),
        eRewardTypes.Buff => row.Enum(field, "buff", out eBuffs _),
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint =>
            row.Int(field, "amount", out int amount) && (amount > 0 || row.Fail("amount", "has to be more than 0")),
        _ => row.Fail("reward", $"cannot be {m_eRewardType} here"),
    };
}
