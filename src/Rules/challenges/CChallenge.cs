namespace Clankdown.Rules;

/// <summary>A challenge: a short series of fights with an entry condition for the team. A row of challenges.csv.</summary>
public sealed class CChallenge(CCategory category)
{
    const char Between = ',';

    public List<CFight> m_fights = [];

    /// <summary>Also the name of its progress record.</summary>
    public string m_skey = "";

    /// <summary>Starts at 0; at 1 in the table.</summary>
    public int m_iGroup;

    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];

    /// <summary>What the team needs.</summary>
    public ChEntryCondition Entry { get; init; } = new();

    public CCategory Category { get; } = category;

    /// <summary>The first fight that has not been passed; null if all have been.</summary>
    public CFight? Open => m_fights.Find(fight => !fight.IsPassed);

    /// <summary>The fight to which the player is led: the open one, or the first again.</summary>
    public CFight Next => Open ?? m_fights[0];

    public int RewardsWon => m_fights.Sum(fight => fight.RewardsWon);

    /// <summary>Whether all its rewards are won.</summary>
    public bool IsWon => RewardsWon == GetRewardsCount();

    /// <summary>Which rewards are won: a group of digits for each of its fights, a digit for each reward ("01,000"). The tables may have changed since it was saved.</summary>
    internal string[] Record
    {
        get
        {
            string[] stored = Prefs.GetText(m_skey).Split(Between, StringSplitOptions.TrimEntries);
            return [.. m_fights.Select((fight, i) => (stored.ElementAtOrDefault(i) ?? "").PadRight(fight.m_iNoOfRewards, CFight.Open)[..fight.m_iNoOfRewards])];
        }
        set => Prefs.Set(m_skey, string.Join(Between, value));
    }

    /// <summary>Null if it cannot be offered.</summary>
    public static CChallenge? Read(Row row, CCategory category)
    {
        string key = row["key"];
        CChallenge challenge = new(category)
        {
            m_skey = key,
            m_ListLevelBasedXpInfo = LevelBasedXp.Read(row),
            Entry = ChEntryCondition.Read(row),
        };
        row.Int("group", out int group);
        challenge.m_iGroup = group - 1;
        foreach (Row fight in Table.Rows("challenge_fights"))
            if (fight["challenge"] == key)
                challenge.m_fights.Add(new CFight(challenge, fight));

        bool isWhole = challenge.m_fights.Count > 0 && challenge.m_fights.TrueForAll(fight => fight.Rivals.Count > 0);
        return isWhole || row.Wrong("key", key, "has no fights, or one without rivals") ? challenge : null;
    }

    public int NoOfFights() => m_fights.Count;
    public int GetRewardsCount() => m_fights.Sum(fight => fight.m_iNoOfRewards);
    public string GetChallengeNameText() => Texts.Of(m_skey + "_name");
}
