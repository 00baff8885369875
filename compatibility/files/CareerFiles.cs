/*
 * Writes the loaded career out as text: two files for each tier, and three tables with a line per
 * tier for rewards and costs. Control runs down the career's own nesting, from tier to ladder to
 * fight to rival, and each level adds its lines to those of the level above. Xp and Rivals are
 * open to other code, so a change to their lines reaches beyond the career files.
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The career in the format of earlier versions: works (tiers), ladders, fights and rivals.</summary>
static class CareerFiles
{
    public static IEnumerable<MadeFile> Make() =>
    [
        .. Career.AllWorks.Select(tier => new MadeFile($"TierData/{tier.m_eTierNumber}.txt", [$"{tier.m_eTierNumber}", $"{tier.m_iNoOfLadders}", .. Xp(tier.m_ListLevelBasedXpInfo, ",")])),
        .. Career.AllWorks.Select(tier => new MadeFile($"TierData/{tier.m_eTierNumber}_Ladders.txt",
            [MadeFile.Note("ladders", "fights"), .. tier.m_ListCurrentladderInfo.SelectMany(Ladder), "#EOF"])),
        OfTiers("TotalRewards/total_ladder_reward.txt", tier => string.Join(',', TotalLadderReward.Instance.m_TotalTierRewardData[tier].m_SilverCoinsQty)),
        OfTiers("TotalRewards/total_tier_reward.txt", tier =>
        {
            // Tiers are counted from 0 to WorksCount - 1, and each needs an entry in the reward
            // and cost tables, or the lookup fails.
            TotalTierRewardData it = TotalTierReward.Instance.m_TotalTierRewardData[tier];
            return string.Join(',', it.m_GoldCoinsQty, it.m_SilverCoinsQty, it.m_CardsQty, it.m_ModsQty, it.m_LadderChestQty, it.m_TierChestQty);
        }),
        OfTiers("equalize_cost.txt", tier => string.Join(',', EqualizeCost.Instance.m_EqualizeCostData[tier].equalize_cost)),
    ];

    /// <summary>A line for each tier, which begins with its name.</summary>
    static MadeFile OfTiers(string path, Func<int, string> fields) =>
        new(path, [MadeFile.Note("tiers"), .. Enumerable.Range(0, Career.WorksCount).Select(tier => $"{(eTiers)tier},{fields(tier)}"), "#EOF"]);

    /// <summary>
    /// Apart from the markers, lines are known only by their place: six single values, then three
    /// rules, then the fights. An added or moved line would shift the meaning of those after it.
    /// </summary>
    static IEnumerable<string> Ladder(StructLadderInfo ladder) =>
    [
        "#Ladder_Start",
        $"{ladder.m_iLadderNumber}", $"{ladder.m_iNoOfFights}", $"{ladder.m_iEnergyCost}", $"{ladder.m_eMiniBossName}", $"{ladder.m_iBonousCoins}", $"{ladder.m_eArena}",
        Rule(ladder.m_gameModifier_1), Rule(ladder.m_gameModifier_2), Rule(ladder.m_gameModifier_3),
        .. ladder.m_ListFightInfo.SelectMany(Fight),
        "#Ladder_End",
    ];

    static string Rule(GameModifier rule) => $"{rule.gameModifier},{rule.param}";

    /// <summary>
    /// Each rival takes two lines, the marker and its data, so a fight with three rivals gives
    /// eight lines in all.
    /// </summary>
    static IEnumerable<string> Fight(StructFightInfo fight) =>
    [
        "#Fight",
        $"{fight.m_efightNumber},{fight.m_iNoOfOpponents},{fight.m_iMaxXPGainInFight},{fight.m_iCoinsGain}",
        .. Rivals(fight).SelectMany(rival => (string[])["#Opponent", rival]),
    ];

    /// <summary>Levels, and how much experience a robot gains from each one on.</summary>
    public static IEnumerable<string> Xp(List<LevelBasedXp> factors, string between) => factors.Select(factor => $"{factor.levelUpTo}{between}{factor.xpMulFac}");

    /// <summary>A line for each rival, in a fight of the career or of a challenge.</summary>
    public static IEnumerable<string> Rivals(StructFightInfo fight) => fight.m_ListOpponenetRobotInfo.Select(it => string.Join(',',
        it.m_eRobotName, it.m_eCardType, it.m_iLevel, it.m_iPromotions, it.m_iHealth, it.m_iDamage, it.m_iSP1_level, it.m_iSP2_level, it.m_iSP3_level,
        it.m_tagTypeInitial, it.m_tagTypeAfter, it.m_eSupportCard_1, it.m_eSupportCard_2));
}
