namespace Clankdown.Rules;

/// <summary>A challenge: a short series of fights with an entry condition for the team. A row of challenges.csv.</summary>
public sealed class CChallenge(CCategory category)
{
    public List<CFight> m_fights = [];

    /// <summary>Also the name of its progress record.</summary>
    public string m_skey = "";

    /// <summary>Starts at 0; at 1 in the table.</summary>
    public int m_iGroup;

    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];
    /// <summary>What the team needs.</summary>
    public ChEntryCondition Entry { get; init; } = new();

    public CCategory Category { get; } = category;

    /// <summary>The first fight that has not been won, or the first if all have been.</summary>
    public CFight Next => m_fights[Math.Max(0, ChallengePrefs.FightIndexNeedToWin(this))];

    /// <summary>Whether everything in its group is won.</summary>
    public bool IsGroupWon => Category.GetChallengesInGroup(m_iGroup).TrueForAll(ChallengePrefs.HasPlayerWonAllRewardsFor);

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
