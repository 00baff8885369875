namespace Clankdown.Rules;

/// <summary>The table of all buffs. Those chosen for a fight are in <see cref="ChosenFight.Buffs"/>.</summary>
public sealed class BuffSystem
{
    public Dictionary<eBuffs, Buff> BuffInfoList = [];

    public BuffSystem()
    {
        foreach (Row row in Table.Rows("buffs"))
            if (row.Enum("buff", out eBuffs type) & row.Float("fraction", out float fraction) & row.Float("seconds", out float seconds)
                & (row["colour"] is var colour && Rgb.TryRead(colour, out _) || row.Wrong("colour", colour, "is not a colour (write #FF9F1C)")))
                BuffInfoList[type] = new Buff { m_eBuffType = type, m_fAffectpercentage = fraction, m_fActiveTime = seconds, buffColor = colour };
    }

    public static BuffSystem Instance => App.State<BuffSystem>();

    /// <summary>A buff as a place in the team brings it into a fight; an empty one for <see cref="eBuffs.NONE"/>.</summary>
    public Buff Make(eBuffs type, int place)
    {
        Buff buff = new();
        if (BuffInfoList.TryGetValue(type, out Buff? info))
            buff.UpdateBuffInfo(type, info.m_fAffectpercentage, info.m_fActiveTime, place);
        return buff;
    }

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
