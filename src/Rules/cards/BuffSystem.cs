namespace Clankdown.Rules;

/// <summary>The table of all buffs. Those chosen for a fight are in <see cref="ChosenFight.Buffs"/>.</summary>
public sealed class BuffSystem
{
    const string Path = "BuffData/BuffData.txt";

    public Dictionary<eBuffs, Buff> BuffInfoList = [];

    public BuffSystem()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows())
            if (row.Enum(0, "buff", out eBuffs type) & row.Float(1, "fraction", out float fraction)
                & row.Float(2, "seconds", out float seconds) & row.Text(3, "colour", out string colour))
                BuffInfoList[type] = new Buff { m_eBuffType = type, m_fAffectpercentage = fraction, m_fActiveTime = seconds, buffColor = colour };
    }

    public static BuffSystem Instance => App.State<BuffSystem>();

    public static void Init() => _ = Instance;

    /// <summary>A buff as a place in the team brings it into a fight; an empty one for <see cref="eBuffs.NONE"/>.</summary>
    public Buff Make(eBuffs type, int place)
    {
        Buff buff = new();
        if (BuffInfoList.TryGetValue(type, out Buff? info))
            buff.UpdateBuffInfo(type, info.m_fAffectpercentage, info.m_fActiveTime, place);
        return buff;
    }
}
