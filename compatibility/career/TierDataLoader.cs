namespace Clankdown.Compatibility;

/// <summary>Once held one tier at a time. Today <see cref="Career.AllWorks"/> has all of them.</summary>
public sealed class TierDataLoader
{
    public const string strBaseTierDatapath = "TierData/";

    public static TierDataLoader Instance => App.State<TierDataLoader>();
    public StructTierInfo m_objCurrentTierInfo => CurrentTierInfo;
    public StructTierInfo CurrentTierInfo => Career.Playing.WorksInfo;
    public StructLadderInfo GetLadderInfo(int ladder) => (Career.Playing with { Ladder = ladder }).LadderInfo;
    public StructFightInfo GetFightInfo(int ladder, int fight) => (Career.Playing with { Ladder = ladder, Fight = fight }).FightInfo;
    public void ClearData() { }
    public void print() { }

    /// <summary>The player goes to this tier, as its files have it.</summary>
    public void LoadLadderData(int tier)
    {
        if (TierFiles.Read((eTiers)tier) is { } read && tier < Career.AllWorks.Count)
            Career.AllWorks[tier] = read;
        Saved.Game.m_PlayingTier = tier;
    }
}
