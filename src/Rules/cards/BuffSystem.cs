namespace Clankdown.Rules;

/// <summary>The table of all buffs.</summary>
public sealed class BuffSystem
{
    public Dictionary<eBuffs, BuffInfo> BuffInfoList = [];

    public BuffSystem()
    {
        foreach (Row row in Table.Rows("buffs"))
            if (row.Enum("buff", out eBuffs type) & row.Float("fraction", out float fraction) & row.Float("seconds", out float seconds)
                & (Rgb.TryRead(row["colour"], out Rgb colour) || row.Wrong("colour", row["colour"], "is not a colour (write #FF9F1C)")))
                BuffInfoList[type] = new(type, fraction, seconds, colour);
    }

    public static BuffSystem Instance => App.State<BuffSystem>();

    /// <summary>The buffs that exist as cards, in the order in which players see them: that of their table. One buff of the table is only given away.</summary>
    public static IEnumerable<eBuffs> Cards => Instance.BuffInfoList.Keys.Where(buff => buff != eBuffs.FREE_BUFF);

    /// <summary>Whether the shop sells it: one is only found, and has a message that says so.</summary>
    public static bool IsForSale(eBuffs buff) => buff != eBuffs.THUG_WAYS;

    /// <summary>Reads names separated by commas; null if one of them is no buff for a fight.</summary>
    public static IReadOnlyList<eBuffs>? Read(string names)
    {
        List<eBuffs> buffs = [];
        foreach (string name in names.Split(','))
        {
            if (Strings.FindMember<eBuffs>(name) is not { } buff || buff is eBuffs.NONE or eBuffs.FREE_BUFF or eBuffs.MAX_BUFFS)
                return null;
            buffs.Add(buff);
        }
        return buffs;
    }
}
