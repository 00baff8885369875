namespace Clankdown.Rules;

/// <summary>A challenge: a short series of fights with an entry condition for the team.</summary>
public sealed class CChallenge(CCategory category)
{
    const int FirstXp = 16, XpRows = 4;
    const string Always = "NA";

    public List<CFight> m_fights = [];

    /// <summary>The name of its progress record and its file of fights.</summary>
    public string m_skey = "";

    public string m_sChallengeNameTxtId = "";

    /// <summary>Starts at 0; at 1 in the file.</summary>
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

    bool IsUntimed => m_sStartTime == Always || m_sEndTime == Always || m_sVisibilityTime == Always;

    /// <summary>False if it cannot be offered.</summary>
    public bool Read(TableRow row)
    {
        m_skey = row[0].ToUpperInvariant();
        m_sVisibilityCondition = row[3];
        m_sChallengeNameTxtId = row[4];
        m_sStartTime = DateOf(row[13]);
        m_sEndTime = DateOf(row[14]);
        m_sVisibilityTime = DateOf(row[15]);
        for (int i = 0; i < XpRows; i++)
        {
            string levelAndFactor = row[FirstXp + i].Replace('|', ',');
            m_ListLevelBasedXpInfo.Add(new LevelBasedXp(row.Inner(levelAndFactor)));
        }
        ChEntryCondition entry = new();
        m_ChEntryConditions = [entry];
        bool isValid = row.Int(2, "group", out int group) & row.Enum(3, "visible for", out eRobotCardName _) & entry.Read(row) & HasGoodDates(row);
        if (!isValid)
            return false;

        m_iGroup = group - 1;
        bool isFileName = m_skey.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '_');
        return isFileName ? ReadFights(row) : row.Fail("key", "may have letters, digits and _ only");
    }

    public int NoOfFights() => m_fights.Count;
    public int GetRewardsCount() => m_fights.Sum(fight => fight.m_iNoOfRewards);
    public string GetChallengeNameText() => Texts.Of(m_sChallengeNameTxtId);

    /// <summary>Whether the player can see the challenge: some are only for owners of a robot.</summary>
    public bool CheckVisibility()
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, m_sVisibilityCondition);
        return robot == eRobotCardName.none || PlayerGameData.Instance.Owns(robot);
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

    /// <summary>Fights are numbered by their place, so one that cannot be read closes the challenge.</summary>
    bool ReadFights(TableRow challenge)
    {
        GameTable file = GameTable.Open($"challenges/{m_skey}.txt");
        bool isGood = true;
        foreach (TableRow row in file.RowsFrom(1))
        {
            CFight fight = new(this, m_fights.Count);
            isGood &= fight.Read(row);
            m_fights.Add(fight);
        }
        return isGood && (m_fights.Count > 0 || challenge.Fail("challenge", $"{m_skey} has no fights"));
    }

    bool HasGoodDates(TableRow row)
    {
        if (IsUntimed)
            return true;

        foreach (string date in new[] { m_sStartTime, m_sEndTime, m_sVisibilityTime })
            if (!DateTime.TryParse(date, out _))
                return row.Fail("date:", $"\"{date}\" is none (write 12-31-2026|18:00)");
        return true;
    }

    static string DateOf(string field) => field.Replace('-', '/').Replace('|', ' ');
}
