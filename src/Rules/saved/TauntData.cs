namespace Clankdown.Rules;

/// <summary>Which scenes of the story have been shown.</summary>
public sealed class TauntData
{
    const string Key = "TauntData";

    public byte[] m_TierIntro = new byte[Career.WorksCount];
    public byte[] m_TierCompleted = new byte[Career.WorksCount];
    public byte[] m_LadderIntro = new byte[Career.WorksCount * Career.MaxLadders];

    public TauntData() => LoadFromPrefs();

    // each is true once in a player's life: then its scene is due
    public bool BeginTier(int tier) => IsDue(ref m_TierIntro[tier]);
    public bool BeginLadder(int tier, int ladder) => IsDue(ref m_LadderIntro[tier * Career.MaxLadders + ladder]);
    public bool CompleteTier(int tier) => IsDue(ref m_TierCompleted[tier]);

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        m_TierIntro = saved.Bytes("worksBegun", m_TierIntro);
        m_TierCompleted = saved.Bytes("worksWon", m_TierCompleted);
        m_LadderIntro = saved.Bytes("laddersBegun", m_LadderIntro);
    }

    bool IsDue(ref byte shown)
    {
        if (shown != 0)
            return false;

        shown = 1;
        SaveToPrefs();
        return true;
    }
}
