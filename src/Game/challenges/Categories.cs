namespace Clankdown.Game;

/// <summary>The catalogue of challenges, and the one selected.</summary>
public sealed partial class Categories
{
    public List<CCategory> m_categories = [];
    public int m_iCurrentSelectedFight;

    const string Path = "challenges/Categories.txt";

    /// <summary>From this place of the career on there are challenges.</summary>
    public eTiers m_ModeUnlockTier;
    public eLadders m_ModeUnlockLadder;

    /// <summary>What the challenge screens show.</summary>
    public List<CCategory> m_VisibleCategories = [];

    Categories()
    {
        if (GameTable.Open(Path).Rows().FirstOrDefault() is { Count: > 0 } row && row.Enum(0, "tier", out eTiers tier) & row.Enum(1, "ladder", out eLadders ladder))
            (m_ModeUnlockTier, m_ModeUnlockLadder) = (tier, ladder);
    }

    /// <summary>Whether a category gives this robot away; none is read yet.</summary>
    public bool IsMegaReward(string value) => false;

    public static Categories Instance => Single<Categories>.It ??= new();

    public static void Init() => _ = Instance;

    public bool IsChallengeModeUnlock()
    {
        PlayerGameData game = PlayerGameData.Instance;
        return (game.m_UnlockedTier, game.m_UnlockedLadder).CompareTo(((int)m_ModeUnlockTier, (int)m_ModeUnlockLadder)) >= 0;
    }

    public List<CCategory> GetVisibleCategories() => [];

    public CChallenge? GetActiveChallengeData() => null;
    public CFight? GetChallengeCurrentFightData() => null;
}
