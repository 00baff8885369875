/*
 * Lets callers use older member names on GameCalculation and TagTeamController while the values
 * live in Balance, CurrentFight and SmartSystem. Nothing is stored here: getters read or compute
 * at each call, and setters write to Balance.Numbers under a text key. The receiver holds no copy
 * of those numbers, so a change through one GameCalculation is not kept apart for it. The lists by
 * rank, special or card type are built anew at each reading from the methods further down.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the numbers of the balance, and for what is computed with them. Those without a setter are copies: a change to them changes nothing.</summary>
public static class BalanceNames
{
    /// <summary>
    /// MaxRank serves as a count here: ByRank runs from rank 0 to the one before it.
    /// </summary>
    const int Ranks = (int)eRobotRanks.MaxRank;

    /// <summary>
    /// The order is that of the rows in SPUnlockLevels.
    /// </summary>
    static readonly eSpecialPowerType[] Specials = [eSpecialPowerType.SP_1, eSpecialPowerType.SP_2, eSpecialPowerType.SP_3];
    /// <summary>
    /// The order is that of the columns in SPUnlockLevels. A card type missing here gets the factor
    /// 0 from GetLevelUpMulFac and GetPromotionMulFac.
    /// </summary>
    static readonly eRobotCardTypes[] Grades = [eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold];

    extension(GameCalculation balance)
    {
        public float maxDamageMulFac { get => Balance.PerfectSpecial; set => Balance.Numbers["PerfectSpecial"] = value; }
        public float blockMulFac { get => Balance.GuardedDamage; set => Balance.Numbers["GuardedDamage"] = value; }
        public float gameLoseXpMulFac { get => Balance.LostFightXp; set => Balance.Numbers["LostFightXp"] = value; }
        public float gameLoseCoinsMulFac { get => Balance.LostFightCoins; set => Balance.Numbers["LostFightCoins"] = value; }
        public float SPP_ActionIncrValue { get => Balance.MeterHitGiven; set => Balance.Numbers["MeterHitGiven"] = value; }
        public float SPP_ReactionIncrValue { get => Balance.MeterHitTaken; set => Balance.Numbers["MeterHitTaken"] = value; }
        public float SPP_SpecialReactionIncrValue { get => Balance.MeterSpecialTaken; set => Balance.Numbers["MeterSpecialTaken"] = value; }
        public float distanceBetweenRobots { get => Balance.Distance; set => Balance.Numbers["Distance"] = value; }
        public int fightLostInRow { get => Balance.HelpAfter; set => Balance.Numbers["HelpAfter"] = value; }
        public int cooldownPeriod { get => Balance.HelpAgainAfter; set => Balance.Numbers["HelpAgainAfter"] = value; }
        public float maxXpLimit { get => Balance.MostXp; set => Balance.Numbers["MostXp"] = value; }
        public int reduceDamageAtLevel { get => Balance.SlowGrowthLevel; set => Balance.Numbers["SlowGrowthLevel"] = value; }
        public float damageMulFac { get => Balance.SlowGrowth; set => Balance.Numbers["SlowGrowth"] = value; }
        // The cast drops any fraction, so 90.5 would be read as 90.
        public int batteryRegenerationSec { get => (int)Balance.BatteryLevel; set => Balance.Numbers["BatteryLevel"] = value; }
        // A rate outside, but a divisor in the balance, so the setter turns the formula round:
        // twice the rate stores half the number. The value must not be 0, as the division would
        // give infinity.
        public float unit_spp_per_sec { get => (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3 / Balance.MeterBench; set => Balance.Numbers["MeterBench"] = (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3 / value; }
        // The reciprocal again: setting 0.1 stores 10, and 0 must not be set.
        public float unit_health_per_sec { get => 1 / Balance.BenchRepair; set => Balance.Numbers["BenchRepair"] = 1 / value; }

        // First index the special, second the card type: [1][2] is the unlock level of SP_2 for
        // gold.
        public int[][] SPUnlockLevels => [.. Specials.Select(special => (int[])[.. Grades.Select(grade => balance.GetUnlockLevel(special, grade))])];
        // Level 1 stands at index 0, and the list runs up to MaxDamageLevel. A level without an
        // entry in SpecialDamage counts as 0 and keeps its place, so that the later ones don't
        // move.
        public List<float> minDamageSP_1 => balance.DamageOf(eSpecialPowerType.SP_1);
        public List<float> minDamageSP_2 => balance.DamageOf(eSpecialPowerType.SP_2);
        public List<float> minDamageSP_3 => balance.DamageOf(eSpecialPowerType.SP_3);
        // The index is the rank, and the growth is compounded with it: a LevelGrowth of 0.1 and a
        // promotion factor of 1.5 give 0.1 * 1.5 * 1.5 = 0.225 at rank 2.
        public float[] levelUpBronze => ByRank(rank => balance.GetLevelUpMulFac(rank, eRobotCardTypes.bronze));
        public float[] levelUpSilver => ByRank(rank => balance.GetLevelUpMulFac(rank, eRobotCardTypes.silver));
        public float[] levelUpGold => ByRank(rank => balance.GetLevelUpMulFac(rank, eRobotCardTypes.gold));
        // Unlike the level-up lists these are single steps, not compounded: 1 for Normal, and the
        // same promotion factor for each other rank.
        public float[] promotionBronze => ByRank(rank => balance.GetPromotionMulFac(rank, eRobotCardTypes.bronze));
        public float[] promotionSilver => ByRank(rank => balance.GetPromotionMulFac(rank, eRobotCardTypes.silver));
        public float[] promotionGold => ByRank(rank => balance.GetPromotionMulFac(rank, eRobotCardTypes.gold));
        // Holds only the states that count as blows, so looking up another one by index throws;
        // use TryGetValue where the state may be something else.
        public Dictionary<eCharacterState, float> damageValues =>
            Enum.GetValues<eCharacterState>().Where(StateGroups.IsBlow).ToDictionary(blow => blow, blow => Balance.Damage(blow));
        // One entry is enough, since the experience needed is the same from level 1 on.
        public List<LevelUpWrtXp> levelUpWrtXpValues => [new(1, Balance.LevelXp)];
        public List<int> pushCoinsvalue => [balance.GetPushData(0), balance.GetPushData(1), balance.GetPushData(2)];
        // The id is used directly as an index into ReminderPoints, so it has to lie within its
        // bounds.
        public int GetPushData(int id) => Balance.ReminderPoints[id];
        public List<SmartSystem.eSmartSystemConditions> smartSystemPriotities => [.. SmartSystem.Remedies.Keys];

        List<float> DamageOf(eSpecialPowerType special) =>
            [.. Enumerable.Range(1, SpecialPowerData.MaxDamageLevel).Select(level => balance.SpecialDamage.GetValueOrDefault((special, level)))];

        // Properties in spite of their names, so they are read without brackets. They pass through
        // the members above and share their conversions, such as the cut to whole seconds here.
        public int GetBatteryRegenTime => balance.batteryRegenerationSec;
        public int GetFightLostInRow => balance.fightLostInRow;
        public int GetCooldownPeriod => balance.cooldownPeriod;
        public List<SmartSystem.eSmartSystemConditions> GetSmartSystemPriorities => balance.smartSystemPriotities;
        public float SPP_ActionPoints => balance.SPP_ActionIncrValue;
        public float SPP_ReactionPoints => balance.SPP_ReactionIncrValue;
        public float SPP_SpecialReactionPoints => balance.SPP_SpecialReactionIncrValue;
        public float SPP_PER_SEC => balance.unit_spp_per_sec;
        public float HEALTH_PER_SEC => balance.unit_health_per_sec;
        public float DistanceBetweenRobots => balance.distanceBetweenRobots;

        /// <summary>What a robot gains with a level, as a share of its first health and power. Each promotion makes it more.</summary>
        public float GetLevelUpMulFac(eRobotRanks rank, eRobotCardTypes cardType) =>
            Grades.Contains(cardType) ? Balance.LevelGrowth * MathF.Pow(Balance.Promotion(cardType), (int)rank) : 0;

        /// <summary>The same for its power alone: a factor.</summary>
        public float GetLevelUpDamageMulFac(int level) => level > Balance.SlowGrowthLevel ? Balance.SlowGrowth : 1;

        /// <summary>A promotion to this rank multiplies health and power by it.</summary>
        public float GetPromotionMulFac(eRobotRanks rank, eRobotCardTypes cardType) =>
            !Grades.Contains(cardType) ? 0 : rank == eRobotRanks.Normal ? 1 : Balance.Promotion(cardType);

        public APS GetMaxAPS(RobotCardInfo info) => info.MaxAPs;
        // The pairs for plain and challenge fights give the same result: what counts is the fight
        // in CurrentFight.Now, not which name is called.
        public float GetXpGainedForFight(int currentLevel, bool bGameWon) => CurrentFight.Now.Experience(currentLevel, bGameWon);
        public float GetXpGainedForChallengedFight(int currentLevel, bool bGameWon) => CurrentFight.Now.Experience(currentLevel, bGameWon);
        public int GetCoinsEarnedForFight(bool bFightWon) => CurrentFight.Now.Coins(bFightWon);
        public int GetCoinsEarnedForChallengeFight(bool bFightWon) => CurrentFight.Now.Coins(bFightWon);

        /// <summary>Also notes that it was paid.</summary>
        public int GetBonousCoinsEarnedForLadder(bool bFightWon)
        {
            // A lost fight yields 0 and so skips the note below as well.
            int bonus = bFightWon ? CurrentFight.Now.Bonus : 0;
            // Works 2 and ladder 3 give the key "completedTier2_Ladder_3". Saved progress hangs on
            // this exact text, so changing it would leave earlier notes unread.
            if (bonus > 0)
                Prefs.Set($"completedTier{CurrentFight.InCareer.Place.Works}_Ladder_{CurrentFight.InCareer.Place.Ladder}", 1);
            // Only tells the sum; adding it to the player's coins is left to the caller.
            return bonus;
        }
    }

    /// <summary>
    /// Without a receiver name these are static members, called on the type TagTeamController
    /// itself.
    /// </summary>
    extension(TagTeamController)
    {
        public static float PLAYER_SWAP_LOCK_SEC { get => Balance.TagLock; set => Balance.Numbers["TagLock"] = value; }
        // A number apart from the player's, so each side's lock can be changed alone.
        public static float OPPONENT_SWAP_LOCK_SEC { get => Balance.RivalTagLock; set => Balance.Numbers["RivalTagLock"] = value; }
    }

    /// <summary>
    /// Turns each index straight into a rank, which needs ranks numbered from 0 without gaps: with
    /// a MaxRank of 4 the array holds ranks 0 to 3.
    /// </summary>
    static float[] ByRank(Func<eRobotRanks, float> factor) => [.. Enumerable.Range(0, Ranks).Select(rank => factor((eRobotRanks)rank))];
}

/// <summary>The experience that each level takes, from this one on. Today all take the same.</summary>
public sealed record LevelUpWrtXp(int levelUpTo, float totalXpRequired);
