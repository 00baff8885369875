namespace Clankdown.Rules;

/// <content>What the player can see of it now.</content>
public sealed partial class CCategory
{
    /// <summary>The groups that have something to show, and what they show.</summary>
    public List<List<CChallenge>> m_VisibleGroup => [.. m_groups.Select(group => group.FindAll(challenge => challenge.IsListed)).Where(group => group.Count > 0)];

    /// <summary>Whether one of the challenges that it shows will end.</summary>
    public bool HasTimedChallenge => m_VisibleGroup.Exists(group => group.Exists(challenge => challenge.State == eChallangeState.ACTIVE));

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

    public int GetVisibleChallengesTotalCount() => m_VisibleGroup.Sum(group => group.Count);

    public int TotalChallengesCompleted() => m_VisibleGroup.Sum(group => group.Count(challenge => ChallengePrefs.IsChComplete(challenge.m_skey)));
}
