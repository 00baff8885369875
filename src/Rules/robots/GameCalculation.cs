namespace Clankdown.Rules;

/// <summary>The game balance: tables from one file, and the formulas built on them.</summary>
public sealed partial class GameCalculation
{
    public const int MaxPromotionsAvailable = 5;

    /// <summary>More levels than any robot reaches, so that a damaged number does not cause an endless loop.</summary>
    public const int MostLevels = 1000;

    const int Ranks = (int)eRobotRanks.MaxRank;
    const int Grades = 3;
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    /// <summary>Levels at which specials unlock: by special, then by grade.</summary>
    public readonly int[][] SPUnlockLevels = [new int[Grades], new int[Grades], new int[Grades]];

    // Behind each number stands its name in balance.csv. New ones are read by that name, with Number.

    public List<float> minDamageSP_1 = [];        // specials.csv, by level
    public List<float> minDamageSP_2 = [];
    public List<float> minDamageSP_3 = [];
    public float maxDamageMulFac = 1;        // perfect_special
    public readonly float[] levelUpBronze = new float[Ranks];        // level_growth, by rank
    public readonly float[] levelUpSilver = new float[Ranks];
    public readonly float[] levelUpGold = new float[Ranks];
    public readonly float[] promotionBronze = [.. Enumerable.Repeat(1f, Ranks)];        // promotion_bronze, by rank
    public readonly float[] promotionSilver = [.. Enumerable.Repeat(1f, Ranks)];
    public readonly float[] promotionGold = [.. Enumerable.Repeat(1f, Ranks)];
    public readonly Dictionary<eCharacterState, float> damageValues = [];        // LP1 to HP3
    public float blockMulFac;        // guarded_damage
    public readonly List<LevelUpWrtXp> levelUpWrtXpValues = [];        // level_xp
    public float gameLoseXpMulFac;        // lost_fight_xp
    public float gameLoseCoinsMulFac;        // lost_fight_coins
    public float SPP_ActionIncrValue;        // meter_hit_given
    public float SPP_ReactionIncrValue;        // meter_hit_taken
    public float SPP_SpecialReactionIncrValue;        // meter_special_taken
    public float distanceBetweenRobots = 0.6f;        // distance
    public float unit_spp_per_sec;        // from meter_bench
    public float unit_health_per_sec;        // from bench_repair
    public int fightLostInRow;        // help_after
    public int cooldownPeriod;        // help_again_after
    public readonly List<eSmartSystemConditions> smartSystemPriotities = [];
    public float maxXpLimit = float.MaxValue;        // most_xp
    public int reduceDamageAtLevel;        // slow_growth_level
    public float damageMulFac = 1;        // slow_growth
    public int batteryRegenerationSec;        // battery_level
    public readonly List<int> pushCoinsvalue = [];        // reminder_1 to reminder_3

    /// <summary>All rows of balance.csv, see <see cref="Number"/>.</summary>
    public readonly Dictionary<string, float> Numbers = [];

    public GameCalculation() => ReadFile();

    public static GameCalculation Instance => App.State<GameCalculation>();

    public static void Init() => _ = Instance;

    /// <summary>Any number of balance.csv, by its name.</summary>
    public float Number(string name)
    {
        if (!Numbers.TryGetValue(name, out float number))
        {
            Log.Error($"balance.csv has no row \"{name}\": it counts as 0");
            Numbers[name] = 0;          // says so once
        }
        return number;
    }

    /// <summary>The minimum and maximum damage of a special; its level starts at 1.</summary>
    public float[] GetSP_MinMaxDamage(float currentDamage, eSpecialPowerType specialPower, int sp_level)
    {
        (List<float> factors, float spread) = specialPower switch
        {
            eSpecialPowerType.SP_1 => (minDamageSP_1, maxDamageMulFac),
            eSpecialPowerType.SP_2 => (minDamageSP_2, maxDamageMulFac),
            eSpecialPowerType.SP_3 => (minDamageSP_3, 1),
            _ => ([], 0f),
        };
        if (sp_level < 1 || sp_level > factors.Count)
            return [0, 0];

        float least = factors[sp_level - 1] * currentDamage;
        return [least, least * spread];
    }

    /// <summary>The damage formula of light and heavy attacks. A guard lets a share of it through (chip damage). There are no critical hits.</summary>
    public float GetDamageValue(float currentDamage, eCharacterState state, bool bIsOpponentInBlock) =>
        damageValues.GetValueOrDefault(state) * currentDamage * (bIsOpponentInBlock ? blockMulFac : 1);

    /// <summary>The total experience that a robot needs to reach a level.</summary>
    public float GetXpRequiredForLevelUp(int currentLevel)
    {
        float sum = 0;
        int level = Math.Min(currentLevel, MostLevels);
        int bracket = Math.Max(0, levelUpWrtXpValues.FindLastIndex(row => row.levelUpTo <= level));
        for (; bracket >= 0 && bracket < levelUpWrtXpValues.Count; bracket--)
            for (; level >= 1 && level >= levelUpWrtXpValues[bracket].levelUpTo && sum < maxXpLimit; level--)
                sum += levelUpWrtXpValues[bracket].totalXpRequired;
        return Math.Min(sum, maxXpLimit);
    }

    public float GetLevelUpMulFac(eRobotRanks rank, eRobotCardTypes cardType) => ByRank(rank, cardType, levelUpBronze, levelUpSilver, levelUpGold);
    public float GetPromotionMulFac(eRobotRanks rank, eRobotCardTypes cardType) => ByRank(rank, cardType, promotionBronze, promotionSilver, promotionGold);
    public float GetLevelUpDamageMulFac(int level) => level > reduceDamageAtLevel ? damageMulFac : 1;

    /// <summary>Armour and power of a robot at a level and a rank.</summary>
    public APS GetAPS(eRobotCardName robot, int level, eRobotRanks rank) =>
        RobotCatalogue.Instance.Find(robot) is { } info ? Grown(info.health, info.damage, info.cardType, level, rank) : new APS();

    public int GetUnlockLevel(eSpecialPowerType sp, eRobotCardTypes type) =>
        SPUnlockLevels.ElementAtOrDefault((int)sp) is { } grades && (uint)type < Grades ? grades[(int)type] : int.MaxValue;

    public int GetPushData(int id) => pushCoinsvalue.ElementAtOrDefault(id);

    /// <summary>What a robot gains when it reaches a level.</summary>
    /// <param name="health">Its health at the first level; in the same way its damage.</param>
    internal APS GainOfLevel(float health, float damage, eRobotCardTypes type, int level, eRobotRanks rank)
    {
        float factor = GetLevelUpMulFac(rank, type);
        return new APS(factor * health, factor * damage * GetLevelUpDamageMulFac(level));
    }

    internal APS Grown(float health, float damage, eRobotCardTypes type, int level, eRobotRanks rank)
    {
        float armor = health, power = damage;
        for (int i = 2; i <= Math.Min(level, MostLevels); i++)
        {
            APS gain = GainOfLevel(health, damage, type, i, eRobotRanks.Normal);
            armor += gain.Armor;
            power += gain.Power;
        }

        for (eRobotRanks i = eRobotRanks.Elite1; i <= rank; i++)
        {
            float promotion = GetPromotionMulFac(i, type);
            armor *= promotion;
            power *= promotion;
        }
        return new APS(armor, power);
    }

    static float ByRank(eRobotRanks rank, eRobotCardTypes type, float[] bronze, float[] silver, float[] gold)
    {
        float[] factors = type switch
        {
            eRobotCardTypes.bronze => bronze,
            eRobotCardTypes.silver => silver,
            eRobotCardTypes.gold => gold,
            _ => [],
        };
        return factors.ElementAtOrDefault((int)rank);
    }
}

/// <summary>The experience curve: how many experience points (XP) it takes to level up, from this robot level on.</summary>
public sealed record LevelUpWrtXp(int levelUpTo, float totalXpRequired);
