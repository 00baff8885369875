namespace Clankdown.Rules;

/// <summary>A category of challenges, in groups: a row of challenge_categories.csv. Winning everything in a group brings its big prize.</summary>
public sealed class CCategory
{
    const char Between = '_';

    /// <summary>The challenges in the order of their table.</summary>
    public readonly List<CChallenge> challenges = [];

    /// <summary>Also the name of its picture, in lower case.</summary>
    public string m_sKey = "";

    /// <summary>What opens it, and of which value: a grade of robots, or a works and its ladder, such as "5_0".</summary>
    public eCategoryUnlockCondition Unlock;
    public string m_sUnlockConditioinValue = "";

    /// <summary>The big prize of each group.</summary>
    public List<eRobotCardName> m_sRewardsPerGroup = [];

    public List<List<CChallenge>> m_groups => [.. challenges.GroupBy(challenge => challenge.m_iGroup).OrderBy(group => group.Key).Select(group => group.ToList())];

    public static CCategory Read(Row row)
    {
        string key = row["key"];
        CCategory category = new() { m_sKey = key, m_sUnlockConditioinValue = row["value"] };
        row.Enum("unlock", out category.Unlock);
        row.Enums("mega", out category.m_sRewardsPerGroup);
        foreach (Row challenge in Table.Rows("challenges"))
            if (challenge["category"] == key && CChallenge.Read(challenge, category) is { } read)
                category.challenges.Add(read);
        return category;
    }

    public List<CChallenge> GetChallengesInGroup(int group) => challenges.FindAll(challenge => challenge.m_iGroup == group);

    public eRobotCardName GetRewardForGroup(int groupId) =>
        groupId >= 0 && groupId < m_sRewardsPerGroup.Count ? m_sRewardsPerGroup[groupId] : eRobotCardName.none;

    public string GetCategoryNameText() => Texts.Of(m_sKey + "_name");
    public string GetCategoryDescriptionText() => Texts.Of(m_sKey + "_desc");

    public bool CheckUnlockLockCondition() => Unlock == eCategoryUnlockCondition.PROGRESSION
        ? Career.Reached >= GetUnlockPlace()
        : PlayerGameData.Instance.Robots.Values.Any(robot => Strings.IsSame($"{robot.RobotCardType}", m_sUnlockConditioinValue));

    /// <summary>What is still needed to open it.</summary>
    public string GetLockText() => Unlock == eCategoryUnlockCondition.PROGRESSION && GetUnlockPlace() is var place
        ? Texts.Say($"cat_lock_description_progression_req|{place.Works + 1}|{place.Ladder + 1}")
        : Texts.Say($"cat_lock_description_robot_req|{Texts.Of(m_sUnlockConditioinValue + "_card")}");

    /// <summary>The ladder that opens the category.</summary>
    public CareerPlace GetUnlockPlace() =>
        m_sUnlockConditioinValue.Split(Between, StringSplitOptions.TrimEntries) is [var tier, var ladder]
            ? new(Strings.ToInt(tier), Strings.ToInt(ladder)) : new(Career.WorksCount, 0);

    public int TotalChallengesCompleted() => challenges.Count(challenge => ChallengePrefs.IsChComplete(challenge.m_skey));
}

/// <summary>What opens a category of challenges.</summary>
public enum eCategoryUnlockCondition
{
    ROBOT_REQUIRED,
    PROGRESSION,
}
