namespace Clankdown.Rules;

/// <summary>All buffs, and those chosen for the fight.</summary>
public sealed class BuffSystem : Component
{
    const string Path = "BuffData/BuffData.txt";

    public Dictionary<eBuffs, Buff> BuffInfoList = [];

    /// <summary>One buff for each place in the player's team; null before the first choice.</summary>
    public Buff[]? m_ActiveBuffList;

    public static BuffSystem Instance => One<BuffSystem>("BuffSystem", survives: true);

    public static void Init() => _ = Instance;

    /// <summary>Takes the chosen buffs before the fight starts.</summary>
    public void InitActiveBuffList(int count, eBuffs[] chosen)
    {
        m_ActiveBuffList = new Buff[count];
        for (int i = 0; i < count; i++)
        {
            Buff buff = m_ActiveBuffList[i] = new Buff();
            if (BuffInfoList.TryGetValue(chosen[i], out Buff? info))
                buff.UpdateBuffInfo(chosen[i], info.m_fAffectpercentage, info.m_fActiveTime, i);
        }
    }

    protected override void OnCreate()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows())
            if (row.Enum(0, "buff", out eBuffs type) & row.Float(1, "fraction", out float fraction)
                & row.Float(2, "seconds", out float seconds) & row.Text(3, "colour", out string colour))
                BuffInfoList[type] = new Buff { m_eBuffType = type, m_fAffectpercentage = fraction, m_fActiveTime = seconds, buffColor = colour };
    }

    protected override void OnStep()
    {
        for (int i = 0; i < m_ActiveBuffList?.Length; i++)
            m_ActiveBuffList[i].Step(Clock.Game.Step);
    }
}
