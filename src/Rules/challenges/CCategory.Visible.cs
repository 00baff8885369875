namespace Clankdown.Rules;

/// <content>What the player can see of it now.</content>
public sealed partial class CCategory
{
    /// <summary>The groups that have something to show, as of the last update.</summary>
    public List<List<CChallenge>> m_VisibleGroup = [];

    /// <summary>Whether one of the challenges that it shows will end.</summary>
    public bool HasTimedChallenge => m_VisibleGroup.SelectMany(group => group)
        .Any(challenge => challenge.GetRemainingTime() != "" && challenge.m_state == eChallangeState.ACTIVE);

    public bool CheckVisibility() => m_sVisiblityRobots.Exists(robot => robot == eRobotCardName.none || PlayerGameData.Instance.OwnedRobotCardNameList.Contains(robot));

    public bool CheckUnlockLockCondition() => m_sUnlockConditioinKey switch
    {
        nameof(eCategoryUnlockCondition.ROBOT_REQUIRED) => Garage.Instance.Robots.Values.Any(robot => robot.RobotCardType == Strings.ParseEnum(eRobotCardTypes.none, m_sUnlockConditioinValue)),
        nameof(eCategoryUnlockCondition.PROGRESSION) => Career.Reached >= GetUnlockPlace(),
        _ => false,
    };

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
            ? new(Strings.ToInt(tier), Strings.ToInt(ladder)) : new(Career.Works, 0);

    public List<CChallenge> GetVisibleChallenges(int groupId) => m_groups[groupId].FindAll(challenge => challenge.IsListed());

    public void UpdateVisibleGroups() => m_VisibleGroup = LookForGroups();

    public int GetVisibleGroupsCount() => LookForGroups().Count;

    public int GetVisibleChallengesTotalCount() => LookForGroups().Sum(group => group.Count);

    public int TotalChallengesCompleted() => LookForGroups().Sum(group => group.Count(challenge => ChallengePrefs.IsChComplete(challenge.m_skey)));

    List<List<CChallenge>> LookForGroups() => [.. Enumerable.Range(0, m_groups.Count).Select(GetVisibleChallenges).Where(group => group.Count > 0)];
}
