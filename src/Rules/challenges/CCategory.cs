namespace Clankdown.Rules;

/// <summary>A shelf of challenges, in groups. Winning everything in a group brings its big prize.</summary>
public sealed class CCategory
{
    const char Between = '_';

    /// <summary>The challenges in the order of the file.</summary>
    public readonly List<CChallenge> challenges = [];

    public readonly List<List<CChallenge>> m_groups = [];

    /// <summary>In upper case; in lower case it is the name of the shelf's picture.</summary>
    public readonly string m_sKey;

    public readonly string m_sUnlockConditioinKey, m_sUnlockConditioinValue, m_sUnlockConditioinTxtId, m_sCategoryNameTxtId, m_sCategoryDescTxtId;

    /// <summary>The big prize of each group.</summary>
    public readonly List<eRobotCardName> m_sRewardsPerGroup;

    /// <summary>Players who own one of them see the shelf; "none" means everybody.</summary>
    public readonly List<eRobotCardName> m_sVisiblityRobots;

    public CCategory(TableRow row, GameTable file)
    {
        m_sKey = row[0].ToUpperInvariant();
        m_sUnlockConditioinKey = row[1].ToUpperInvariant();
        m_sUnlockConditioinValue = row[2];
        m_sUnlockConditioinTxtId = row[3];
        m_sCategoryNameTxtId = row[4];
        m_sCategoryDescTxtId = row[5];
        m_sRewardsPerGroup = Robots(row, 7, "big prizes");
        m_sVisiblityRobots = Robots(row, 8, "visible for");
        if (row.Member(m_sUnlockConditioinKey, "unlocked by", out eCategoryUnlockCondition kind))
            CheckCondition(kind, row);
        ReadChallenges(file);
    }

    /// <summary>The groups that have something to show, and what they show.</summary>
    public List<List<CChallenge>> m_VisibleGroup =>
        [.. m_groups.Select(group => group.FindAll(challenge => challenge.IsListed)).Where(group => group.Count > 0)];

    /// <summary>Whether one of the challenges that it shows will end.</summary>
    public bool HasTimedChallenge => m_VisibleGroup.Exists(group => group.Exists(challenge => challenge.State == eChallangeState.ACTIVE));

    public List<CChallenge> GetChallengesInGroup(int group) => challenges.FindAll(challenge => challenge.m_iGroup == group);

    public eRobotCardName GetRewardForGroup(int groupId) =>
        groupId >= 0 && groupId < m_sRewardsPerGroup.Count ? m_sRewardsPerGroup[groupId] : eRobotCardName.none;

    public string GetCategoryNameText() => Texts.Of(m_sCategoryNameTxtId);
    public string GetCategoryDescriptionText() => Texts.Of(m_sCategoryDescTxtId);

    public bool CheckVisibility() => m_sVisiblityRobots.Exists(robot => robot == eRobotCardName.none || PlayerGameData.Instance.Owns(robot));

    public bool CheckUnlockLockCondition() => m_sUnlockConditioinKey switch
    {
        nameof(eCategoryUnlockCondition.ROBOT_REQUIRED) => HasRobotOf(Strings.ParseEnum(eRobotCardTypes.none, m_sUnlockConditioinValue)),
        nameof(eCategoryUnlockCondition.PROGRESSION) => Career.Reached >= GetUnlockPlace(),
        _ => false,
    };

    static bool HasRobotOf(eRobotCardTypes grade) => Garage.Instance.Robots.Values.Any(robot => robot.RobotCardType == grade);

    /// <summary>What is still needed to open it.</summary>
    public string GetLockText() => m_sUnlockConditioinKey switch
    {
        nameof(eCategoryUnlockCondition.ROBOT_REQUIRED) => Texts.Say($"cat_lock_description_robot_req|{Texts.Of(m_sUnlockConditioinValue + "_card")}"),
        nameof(eCategoryUnlockCondition.PROGRESSION) when GetUnlockPlace() is var place =>
            Texts.Say($"cat_lock_description_progression_req|{place.Works + 1}|{place.Ladder + 1}"),
        _ => "",
    };

    /// <summary>The ladder that opens the category.</summary>
    public CareerPlace GetUnlockPlace() =>
        m_sUnlockConditioinValue.Split(Between, StringSplitOptions.TrimEntries) is [var tier, var ladder]
            ? new(Strings.ToInt(tier), Strings.ToInt(ladder)) : new(Career.WorksCount, 0);

    public int GetVisibleChallengesTotalCount() => m_VisibleGroup.Sum(group => group.Count);

    public int TotalChallengesCompleted() => m_VisibleGroup.Sum(group => group.Count(challenge => ChallengePrefs.IsChComplete(challenge.m_skey)));

    void CheckCondition(eCategoryUnlockCondition kind, TableRow row)
    {
        if (kind == eCategoryUnlockCondition.ROBOT_REQUIRED)
            row.Enum(2, "card type", out eRobotCardTypes _);
        else if (!IsPlace(m_sUnlockConditioinValue))
            row.Fail("place", "has to be a tier and a ladder, such as 2_5");
    }

    void ReadChallenges(GameTable file)
    {
        foreach (TableRow row in file.RowsFrom(0))
        {
            if (!Strings.IsSame(row[1], m_sKey))
                continue;

            CChallenge challenge = new(this);
            if (challenge.Read(row))
                challenges.Add(challenge);
        }
        while (GetChallengesInGroup(m_groups.Count) is { Count: > 0 } group)
            m_groups.Add(group);
    }

    /// <summary>Ignores case. A name that is no robot empties the list, or another robot would be given away.</summary>
    static List<eRobotCardName> Robots(TableRow row, int field, string what) =>
        row.Inner(row[field].ToLowerInvariant()).Enums(0, what, Between, out List<eRobotCardName> robots) ? robots : [];

    static bool IsPlace(string text) =>
        text.Split(Between) is [var tier, var ladder] && int.TryParse(tier, out _) && int.TryParse(ladder, out _);
}
