/*
 * Holds the career's text files against the tables the game has in memory, for tiers, rewards and
 * challenges. Both sides are turned into text or plain numbers and compared in order, so a
 * difference in content or sequence fails. The last test gives the ladder reader small files of
 * its own, to see which fights it keeps and which errors it reports.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CareerFileTests : EngineTest
{
    const string Ladder = "#Ladder_Start\nLadder_1\n2\n1\nronin\n5\ndojo\nNONE\nNONE,0\nNONE,0\n", Rival = "ronin,gold,6,Normal,900,40,3,2,1,NORMAL,TANK,None,None";

    public CareerFileTests() => PackagedContent.Of(Shipped).StandIn();

    /// <summary>
    /// Runs from Tier1 up to, but not including, MAX_TIERS; the tier's number also serves as the
    /// index into the tables.
    /// </summary>
    public static TheoryData<eTiers> Tiers => [.. Enum.GetValues<eTiers>().Where(tier => tier is >= eTiers.Tier1 and < eTiers.MAX_TIERS)];

    [Theory, MemberData(nameof(Tiers))]
    public void The_files_of_a_tier_say_the_same_as_the_tables(eTiers tier)
    {
        StructTierInfo tables = Career.AllWorks[(int)tier];
        Assert.Equal(tables.Describe(), TierFiles.Read(tier)?.Describe());
        Assert.Equal(tables.EqualizeCosts, EqualizeCost.Instance.m_EqualizeCostData[(int)tier].equalize_cost);
        // A ladder's total is its bonus plus the coins of all its fights. The list of totals is
        // cut to the tier's number of ladders, so entries beyond that are not compared.
        Assert.Equal(tables.m_ListCurrentladderInfo.Select(ladder => ladder.m_iBonousCoins + ladder.m_ListFightInfo.Sum(fight => fight.m_iCoinsGain)),
            TotalLadderReward.Instance.m_TotalTierRewardData[(int)tier].m_SilverCoinsQty.Take(tables.m_iNoOfLadders));
    }

    [Fact]
    public void The_files_of_rewards_say_the_same_as_the_tables()
    {
        Assert.Equal(FightRewardSystem.Instance.m_FightRewardList.Select(All), RewardFiles.ReadFightRewards().Select(All));
        Assert.Equal(new DailyCalendar().m_lRewards.Select(Day), RewardFiles.ReadDailyRewards().Select(Day));
        // The totals are compared as text: what TotalOf returns must print as "(gold, silver,
        // cards, mods)", in that order.
        Assert.Equal(Enumerable.Range(0, Career.WorksCount).Select(works => $"{FightRewardSystem.Instance.TotalOf(works)}"),
            TotalTierReward.Instance.m_TotalTierRewardData.Select(total => $"({total.m_GoldCoinsQty}, {total.m_SilverCoinsQty}, {total.m_CardsQty}, {total.m_ModsQty})"));

        static string Day(Reward reward) => $"{reward.m_iDay} {reward.Gift} {reward.m_ePurchaseStatus} {reward.m_eRobotCardType} {reward.m_eSupportCardType}";
        // The robot names are joined because a list put straight into the string would print its
        // type rather than its contents.
        static string All(StructFightReward reward) => $"{reward.m_eFightRewardID} {reward} {string.Join(':', reward.m_RobotNameList)} "
            + $"{reward.m_NeedToChkAllRobots} {reward.m_eRobotStatus} {reward.m_eRobotCardTypes} {reward.m_eSupportCardType}";
    }

    [Fact]
    public void The_files_of_challenges_say_the_same_as_the_tables()
    {
        // The lines must be copied into an array before ReadFiles runs. A lazy query would be
        // evaluated afterwards and compare the newly read state with itself.
        string[] tables = [.. Categories.Instance.m_categories.SelectMany(Lines)];
        Assert.NotEmpty(tables);
        Categories.Instance.ReadFiles();
        Assert.Equal(tables, Categories.Instance.m_categories.SelectMany(Lines));

        // Gives one line for the category, then one for each challenge, then one for each fight.
        // Single also demands that a challenge has exactly one entry condition, and throws
        // otherwise.
        static IEnumerable<string> Lines(CCategory it) =>
        [
            string.Join(' ', it.m_sKey, it.m_sUnlockConditioinKey, it.m_sUnlockConditioinValue, it.m_sUnlockConditioinTxtId, it.m_sCategoryNameTxtId, it.m_sCategoryDescTxtId,
                string.Join(':', it.m_sRewardsPerGroup), string.Join(':', it.m_sVisiblityRobots)),
            .. it.challenges.Select(challenge => string.Join(' ', challenge.m_skey, challenge.m_sChallengeNameTxtId, challenge.m_iGroup, challenge.m_sVisibilityCondition,
                challenge.m_state, string.Join(' ', challenge.m_ListLevelBasedXpInfo.Select(row => row.Describe())), Entry(challenge.m_ChEntryConditions.Single()))),
            .. it.challenges.SelectMany(challenge => challenge.m_fights).Select(fight => string.Join(' ', fight.m_skey, fight.m_gameModifierTextId, fight.m_gameModifier, fight.m_SArena,
                fight.m_BatteryRequired, fight.Describe(), string.Join(' ', fight.m_rewards.Select(Reward)))),
        ];

        static string Entry(ChEntryCondition it) =>
            string.Join(' ', it.m_eEntryConditionKey, it.m_RobotName, it.m_RobotRank, it.m_RobotLevel, it.m_RobotCardTypes, it.m_sEntryConditionTxtId, it.m_sEntryConditionDescTxtId);

        static string Reward(CReward it) => string.Join(' ', it.m_eCondition, it.m_sRewardTextId, it.m_sConditionValue, it.m_eRewardType, it.m_sRewardValue);
    }

    [Theory]
    [InlineData("#Fight\nFight1,2,5,5\n#Opponent\n{R}\n#Fight\nFight2,1,5,5\n#Opponent\n{R}\n#Ladder_End", "Fight2",
        "Tier1_Ladders.txt:12: number of opponents is 2, but only 1 follow")]
    [InlineData("#Fight\n#a remark\nFight1,1,5,5\nFight9,1,1,1\n#Opponent\n{R}\n{R}\n#Ladder_End\n#Ladder_Start", "Fight1")]
    public void A_fight_is_complete_with_its_last_rival(string fights, string fight, params string[] errors)
    {
        ExpectedErrors.AddRange(errors);
        GameTable file = new("Tier1_Ladders.txt", (Ladder + fights.Replace("{R}", Rival)).Split('\n'));
        // Both Single checks matter: exactly one ladder, holding exactly one fight, may come out
        // of the file.
        Assert.Equal(fight, $"{Assert.Single(Assert.Single(new LadderFileReader(file).Read()).m_ListFightInfo).m_efightNumber}");
    }
}
