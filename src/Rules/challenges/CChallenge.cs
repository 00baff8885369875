namespace Clankdown.Rules;

/// <summary>A challenge: a short series of fights with an entry condition for the team. A row of challenges.csv.</summary>
public sealed class CChallenge(CCategory category)
{
    const string Always = "NA";

    public List<CFight> m_fights = [];

    /// <summary>Also the name of its progress record.</summary>
    public string m_skey = "";

    public string m_sChallengeNameTxtId = "";

    /// <summary>Starts at 0; at 1 in the table.</summary>
    public int m_iGroup;

    /// <summary>Only players who own this robot see the challenge; "none": everybody.</summary>
    public string m_sVisibilityCondition = "none";

    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];
    public List<ChEntryCondition> m_ChEntryConditions = [];

    /// <summary>Dates in UTC; "NA": always open.</summary>
    public string m_sStartTime = Always, m_sEndTime = Always, m_sVisibilityTime = Always;

    public CCategory Category { get; } = category;

    /// <summary>The first fight that has not been won, or the first if all have been.</summary>
    public CFight Next => m_fights[Math.Max(0, ChallengePrefs.FightIndexNeedToWin(m_skey))];

    /// <summary>Whether everything that the player sees in its group is won.</summary>
    public bool IsGroupWon => Category.GetChallengesInGroup(m_iGroup).TrueForAll(challenge =>
        !challenge.IsListed || ChallengePrefs.HasPlayerWonAllRewardsFor(challenge.m_skey));

    /// <summary>Null before it is announced.</summary>
    public eChallangeState? State =>
        IsUntimed ? eChallangeState.ALWAYS_ACTIVE
        : TimeUtility.IsItPast(m_sEndTime) ? eChallangeState.EXPIRED
        : TimeUtility.IsItPast(m_sStartTime) ? eChallangeState.ACTIVE
        : TimeUtility.IsItPast(m_sVisibilityTime) ? eChallangeState.INACTIVE
        : null;

    /// <summary>Whether it is listed now: an announced one for everybody, an open one for those who own its robot.</summary>
    internal bool IsListed => State switch
    {
        eChallangeState.INACTIVE => true,
        eChallangeState.ALWAYS_ACTIVE or eChallangeState.ACTIVE => CheckVisibility(),
        _ => false,
    };

    internal bool IsUntimed => m_sStartTime == Always || m_sEndTime == Always || m_sVisibilityTime == Always;

    /// <summary>Null if it cannot be offered.</summary>
    public static CChallenge? Read(Row row, CCategory category)
    {
        string key = row["key"];
        CChallenge challenge = new(category)
        {
            m_skey = key,
            m_sChallengeNameTxtId = key + "_name",
            m_ListLevelBasedXpInfo = LevelBasedXp.Read(row),
            m_ChEntryConditions = [ChEntryCondition.Read(row)],
        };
        row.Int("group", out int group);
        challenge.m_iGroup = group - 1;
        foreach (Row fight in Table.Rows("challenge_fights"))
            if (fight["challenge"] == key)
                challenge.m_fights.Add(CFight.Read(fight, challenge));

        bool isWhole = challenge.m_fights.Count > 0 && challenge.m_fights.TrueForAll(fight => fight.Rivals.Count > 0);
        return isWhole || row.Wrong("key", key, "has no fights, or one without rivals") ? challenge : null;
    }

    public int NoOfFights() => m_fights.Count;
    public int GetRewardsCount() => m_fights.Sum(fight => fight.m_iNoOfRewards);
    public string GetChallengeNameText() => Texts.Of(m_sChallengeNameTxtId);

    /// <summary>Whether the player can see the challenge: some are only for owners of a robot.</summary>
    public bool CheckVisibility()
    {
        eRobotCardName robot = Strings.FindMember<eRobotCardName>(m_sVisibilityCondition) ?? eRobotCardName.none;
        return robot == eRobotCardName.none || robot.IsOwned;
    }

    /// <summary>The time until it ends or, before that, until it begins.</summary>
    public string GetRemainingTime() => State switch
    {
        eChallangeState.EXPIRED => "00:00:00:00",
        eChallangeState.ACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sEndTime)),
        eChallangeState.INACTIVE => GetTimeFormat(TimeUtility.GetRemainingTime(m_sStartTime)),
        _ => "",
    };

    public static string GetTimeFormat(TimeSpan t) =>
        t.Days != 0 ? $"{t.Days:D2}d:{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : t.Hours != 0 ? $"{t.Hours:D2}h:{t.Minutes:D2}m:{t.Seconds:D2}s"
        : $"{t.Minutes:D2}m:{t.Seconds:D2}s";
}
