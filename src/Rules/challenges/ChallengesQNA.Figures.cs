/*
 * Answers single questions about the player's team, the last fight and the rewards of a challenge
 * fight, mostly as texts. A place in the team or a reward that does not exist gives an empty text.
 */
namespace Clankdown.Rules;

/// <content>Single fields.</content>
public static partial class ChallengesQNA
{
    public static string GetPlayerRobotName(int id) =>
        Garage.Instance.Team.ElementAtOrDefault(id)?.m_strRobotName.ToLowerInvariant() ?? "";
    /// <summary>
    /// A missing robot makes the value null, which interpolation turns into an empty text.
    /// </summary>
    public static string GetPlayerRobotLevel(int id) => $"{Garage.Instance.Team.ElementAtOrDefault(id)?.CurrentLevel}";
    public static string IsPlayerInSynergy() => PassiveSkills.Instance.SynergyOf(Garage.Instance.Team) == ePassiveSkills.None ? "No" : "Yes";
    public static string MatchResult() => FightAnalysisData.Last.IsWon ? "Won" : "Lost";

    /// <summary>Won now or before.</summary>
    public static bool GetRewardData(string aChKey, int aFtIdx, int id) =>
        FightAnalysisData.Last.RewardsWon[id] || ChallengePrefs.HasPlayerWonRewardFor(aChKey, aFtIdx, id);

    public static string GetRewardType(CFight ft, string id) => $"{RewardAt(ft, id)?.m_eRewardType}";
    public static string GetRewardName(CFight ft, string id)
    {
        if (RewardAt(ft, id) is not { } reward)
            return "";

        // Cards and buffs are named by their value, since the type alone would not tell which one
        // it is; other rewards go by their type.
        return IsCard(reward) ? reward.m_sRewardValue : $"{reward.m_eRewardType}";
    }
    public static string GetRewardQuantity(CFight ft, string id) => RewardAt(ft, id) is { } reward ? $"{reward.Amount}" : "";

    /// <summary>
    /// The id is a position counted from 0. Text that is no number becomes 0 and so picks the first
    /// reward; a position past the end gives null.
    /// </summary>
    static CReward? RewardAt(CFight? fight, string id) => fight?.m_rewards.ElementAtOrDefault(Strings.ToInt(id));
    static bool IsCard(CReward reward) => reward.m_eRewardType is eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.Buff;
}
