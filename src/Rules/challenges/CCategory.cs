namespace Clankdown.Rules;

/// <summary>A category of challenges, in groups: a row of challenge_categories.csv. Winning everything in a group brings its big prize.</summary>
public sealed class CCategory
{
    /// <summary>The challenges in the order of their table.</summary>
    public readonly List<CChallenge> challenges = [];

    /// <summary>Also the name of its picture, in lower case.</summary>
    public string m_sKey = "";

    /// <summary>It opens with the first robot of this grade. None: the career opens it.</summary>
    public eRobotCardTypes Grade = eRobotCardTypes.none;

    /// <summary>The ladder that opens it, if no robot does.</summary>
    public CareerPlace OpensAt;

    /// <summary>The big prize of each group.</summary>
    public List<eRobotCardName> m_sRewardsPerGroup = [];

    public List<List<CChallenge>> m_groups => [.. challenges.GroupBy(challenge => challenge.m_iGroup).OrderBy(group => group.Key).Select(group => group.ToList())];

    public static CCategory Read(Row row)
    {
        string key = row["key"];
        CCategory category = new() { m_sKey = key };
        if (row["grade"] != "")
            row.Enum("grade", out category.Grade);
        else if (row.Enum("tier", out eTiers works))
            category.OpensAt = new((int)works, 0);
        row.Enums("mega", out category.m_sRewardsPerGroup);
        foreach (Row challenge in Table.Rows("challenges"))
            if (challenge["category"] == key && CChallenge.Read(challenge, category) is { } read)
                category.challenges.Add(read);
        return category;
    }

    public List<CChallenge> GetChallengesInGroup(int group) => challenges.FindAll(challenge => challenge.m_iGroup == group);

    public eRobotCardName GetRewardForGroup(int groupId) =>
        groupId >= 0 && groupId < m_sRewardsPerGroup.Count ? m_sRewardsPerGroup[groupId] : eRobotCardName.none;

    /// <summary>Gives the big prize of a group whose rewards are all won. Returns the robot; none if the player has had it already.</summary>
    internal eRobotCardName GivePrize(int group)
    {
        eRobotCardName robot = GetRewardForGroup(group);
        if (robot == eRobotCardName.none || !GetChallengesInGroup(group).TrueForAll(challenge => challenge.IsWon) || HasPrize(group))
            return eRobotCardName.none;

        new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.GRINDED);
        Prefs.Set(PrizeKey, string.Join(',', m_sRewardsPerGroup.Select((_, i) => i == group || HasPrize(i) ? 1 : 0)));
        return robot;
    }

    /// <summary>Whether the player has had the big prize of a group. There is a digit for each one in the saved game.</summary>
    public bool HasPrize(int group) => Prefs.GetText(PrizeKey).Split(',').ElementAtOrDefault(group)?.Trim() == "1";

    string PrizeKey => m_sKey + "groups";

    public string GetCategoryNameText() => Texts.Of(m_sKey + "_name");
    public string GetCategoryDescriptionText() => Texts.Of(m_sKey + "_desc");

    public bool CheckUnlockLockCondition() => Grade == eRobotCardTypes.none
        ? Career.Reached >= OpensAt
        : Saved.Game.Robots.Values.Any(robot => robot.RobotCardType == Grade);

    /// <summary>What is still needed to open it.</summary>
    public string GetLockText() => Grade == eRobotCardTypes.none
        ? Texts.Say($"cat_lock_description_progression_req|{OpensAt.Works + 1}|{OpensAt.Ladder + 1}")
        : Texts.Say($"cat_lock_description_robot_req|{Texts.Of($"{Grade}_card")}");

    public int TotalChallengesCompleted() => challenges.Count(challenge => challenge.Open == null);
}
