namespace Clankdown.Rules;

/// <summary>The catalogue of challenges.</summary>
public sealed class Categories
{
    const string Path = "challenges/Categories.txt", ChallengePath = "challenges/challenges.txt";
    const string OpenKey = "ChallengeModeUnlock";
    const int UnlockLine = 1, FirstCategory = 4;

    public List<CCategory> m_categories = [];

    /// <summary>The fight that the player has selected in the catalogue, and with it a challenge and a category. All pages of the challenges show it.</summary>
    public CFight? Selected;

    /// <summary>The tier in which challenges are unlocked.</summary>
    public eTiers m_ModeUnlockTier;
    public eLadders m_ModeUnlockLadder;

    public Categories()
    {
        GameTable file = GameTable.Open(Path);
        TableRow unlock = file.Line(UnlockLine);
        if (unlock.Enum(0, "tier", out eTiers tier) & unlock.Enum(1, "ladder", out eLadders ladder))
            (m_ModeUnlockTier, m_ModeUnlockLadder) = (tier, ladder);

        GameTable challenges = GameTable.Open(ChallengePath);
        foreach (TableRow row in file.RowsFrom(FirstCategory))
            m_categories.Add(new CCategory(row, challenges));
    }

    /// <summary>Whether the player has come far enough for challenges.</summary>
    public static bool AreOpen => Prefs.GetInt(OpenKey) != 0;

    public static Categories Instance => App.State<Categories>();

    public static void Init() => _ = Instance;

    public List<CCategory> GetVisibleCategories() => m_categories.FindAll(category => category.CheckVisibility() && category.m_VisibleGroup.Count > 0);

    /// <summary>Unlocks the challenges once the player has come far enough; they stay unlocked. True at the moment when that happens.</summary>
    public bool Open()
    {
        if (AreOpen || !IsChallengeModeUnlock())
            return false;

        Prefs.Set(OpenKey, 1);
        return true;
    }

    public bool IsChallengeModeUnlock() => Career.Reached >= new CareerPlace((int)m_ModeUnlockTier, (int)m_ModeUnlockLadder);

    /// <summary>Whether this robot can be won here.</summary>
    public bool IsMegaReward(string value) => m_categories.Exists(category => category.m_sRewardsPerGroup.Exists(robot => Strings.IsSame($"{robot}", value)));

    public List<int> GetRewardsInAllFightsInCh(string challangeKey) => [.. Find(challangeKey)?.m_fights.Select(fight => fight.m_iNoOfRewards) ?? []];

    internal CChallenge? Find(string key) => m_categories.SelectMany(category => category.challenges).FirstOrDefault(challenge => Strings.IsSame(challenge.m_skey, key));
}
