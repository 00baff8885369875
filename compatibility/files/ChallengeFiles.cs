/*
 * Builds the text of a file of categories, a file of challenges and a file of fights for each
 * challenge. Make flattens the challenges of Categories.Instance once, so the list and the fight
 * files follow the same order. Category, Challenge and Fight each turn one object into one
 * comma-separated line. A field is known only by its place there, so constant and empty fields
 * must stay.
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The categories of challenges, the challenges, and a file with the fights of each, in the format of earlier versions.</summary>
static class ChallengeFiles
{
    const string Nobody = "none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";

    public static IEnumerable<MadeFile> Make()
    {
        Categories all = Categories.Instance;
        CChallenge[] challenges = [.. all.m_categories.SelectMany(category => category.challenges)];
        return
        [
            new("challenges/Categories.txt",
            [
                MadeFile.Note("challenge_categories"), $"{all.m_ModeUnlockTier},{all.m_ModeUnlockLadder}",
                "#", "# key,unlocked by,value,unlock text,name,description,groups,big prizes,visible for", .. all.m_categories.Select(Category),
            ]),
            new("challenges/challenges.txt", [MadeFile.Note("challenges"), .. challenges.Select(Challenge)]),
            .. challenges.Select(challenge => new MadeFile($"challenges/{challenge.m_skey}.txt", [MadeFile.Note("challenge_fights"), .. challenge.m_fights.Select(Fight)])),
        ];
    }

    /// <summary>
    /// The prizes are joined with "_" to fill a single field behind their count: A and B give
    /// "2,A_B".
    /// </summary>
    static string Category(CCategory it) => string.Join(',', it.m_sKey, it.m_sUnlockConditioinKey, it.m_sUnlockConditioinValue, it.m_sUnlockConditioinTxtId,
        it.m_sCategoryNameTxtId, it.m_sCategoryDescTxtId, it.m_sRewardsPerGroup.Count, string.Join('_', it.m_sRewardsPerGroup), "none");

    static string Challenge(CChallenge it)
    {
        // Only the first entry condition is written, and a challenge without one throws here.
        ChEntryCondition entry = it.m_ChEntryConditions[0];
        return string.Join(',',
        [
            it.m_skey, it.Category.m_sKey, $"{it.m_iGroup + 1}", "none", it.m_sChallengeNameTxtId, "",
            $"{entry.m_eEntryConditionKey},{entry.m_RobotName},{entry.m_RobotRank},{entry.m_RobotCardTypes},{entry.m_RobotLevel}",
            entry.m_sEntryConditionTxtId, entry.m_sEntryConditionDescTxtId, "NA", "NA", "NA", .. CareerFiles.Xp(it.m_ListLevelBasedXpInfo, "|"),        // open at all times
        ]);
    }

    /// <summary>
    /// Adding TeamSize times Nobody and then taking TeamSize entries gives the same number for each
    /// fight: in a team of 3, one rival is followed by two Nobody, and surplus rivals are dropped.
    /// Rewards are not padded, so their number moves the fields behind them.
    /// </summary>
    static string Fight(CFight it) => string.Join(',',
    [
        it.m_skey, $"{it.m_gameModifier.gameModifier},{it.m_gameModifierTextId},{it.m_gameModifier.param}",
        .. it.m_rewards.Select(reward => $"{reward.m_eCondition},{reward.m_sRewardTextId},{reward.m_sConditionValue},{reward.m_eRewardType},{reward.m_sRewardValue}"),
        $"{it.m_iMaxXPGainInFight},{it.m_iCoinsGain}",
        .. CareerFiles.Rivals(it).Concat(Enumerable.Repeat(Nobody, PlayerGameData.TeamSize)).Take(PlayerGameData.TeamSize),
        $"{it.m_SArena},{it.m_BatteryRequired}",
    ]);
}
