namespace Clankdown.Rules;

/// <summary>Which scenes of the story have been shown. Callers that set values save after the last one.</summary>
public sealed class TauntData
{
    const string Key = "TauntData";

    public byte[] m_TierIntro = new byte[Career.WorksCount];
    public byte[] m_TierCompleted = new byte[Career.WorksCount];
    public byte[] m_LadderIntro = new byte[Career.WorksCount * Career.MaxLadders];

    public TauntData()
    {
        if (!LoadFromPrefs())
            SaveToPrefs();
    }

    public void SetTierIntro(int tier, byte value) => m_TierIntro[tier] = value;
    public void SetLadderElement(int tier, int ladder, byte value) => m_LadderIntro[tier * Career.MaxLadders + ladder] = value;

    // each is true once in a player's life: then its scene is due
    public bool BeginTier(int tier) => IsDue(ref m_TierIntro[tier]);
    public bool BeginLadder(int tier, int ladder) => IsDue(ref m_LadderIntro[tier * Career.MaxLadders + ladder]);
    public bool CompleteTier(int tier) => IsDue(ref m_TierCompleted[tier]);

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        byte[] intros = record.Bytes(0, m_TierIntro.Length);
        byte[] completed = record.Bytes(1, m_TierCompleted.Length);
        byte[] ladders = record.Bytes(2, m_LadderIntro.Length);
        if (!record.IsGood())
            return false;

        m_TierIntro = intros;
        m_TierCompleted = completed;
        m_LadderIntro = ladders;
        return true;
    }

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    bool IsDue(ref byte shown)
    {
        if (shown != 0)
            return false;

        shown = 1;
        SaveToPrefs();
        return true;
    }

    public override string ToString() =>
        string.Join(SavedRecord.Separator, Utility.ByteArrayToString(m_TierIntro),
            Utility.ByteArrayToString(m_TierCompleted), Utility.ByteArrayToString(m_LadderIntro));
}
