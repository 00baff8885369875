namespace Clankdown.Rules;

/// <summary>The game balance: its numbers, and the formulas built on them.</summary>
public sealed class GameCalculation
{
    public const int MaxPromotionsAvailable = 5;

    /// <summary>More levels than any robot reaches, so that a damaged number does not cause an endless loop.</summary>
    public const int MostLevels = 1000;

    const int Ranks = (int)eRobotRanks.MaxRank;
    const int Grades = 3;

    /// <summary>Levels at which specials unlock: by special, then by grade.</summary>
    public readonly int[][] SPUnlockLevels = [new int[Grades], new int[Grades], new int[Grades]];

    public List<float> minDamageSP_1 = [];        // specials.csv, by level
    public List<float> minDamageSP_2 = [];
    public List<float> minDamageSP_3 = [];
    public readonly float[] levelUpBronze = new float[Ranks];        // level_growth, by rank
    public readonly float[] levelUpSilver = new float[Ranks];
    public readonly float[] levelUpGold = new float[Ranks];
    public readonly float[] promotionBronze = [.. Enumerable.Repeat(1f, Ranks)];        // promotion_bronze, by rank
    public readonly float[] promotionSilver = [.. Enumerable.Repeat(1f, Ranks)];
    public readonly float[] promotionGold = [.. Enumerable.Repeat(1f, Ranks)];
    public readonly Dictionary<eCharacterState, float> damageValues = [];        // LP1 to HP3
    public readonly List<LevelUpWrtXp> levelUpWrtXpValues = [];        // level_xp
    public readonly List<int> pushCoinsvalue = [];        // reminder_1 to reminder_3
    public readonly List<eSmartSystemConditions> smartSystemPriotities = [];

    /// <summary>All rows of balance.csv, see <see cref="Number"/>.</summary>
    public readonly Dictionary<string, float> Numbers = [];

    public GameCalculation() => new BalanceFile(this).Read();

    public static GameCalculation Instance => App.State<GameCalculation>();

    public static void Init() => _ = Instance;

    /// <summary>A number of balance.csv, by its name. An unknown name is an error, which fails every test that comes across it.</summary>
    public float Number(string name)
    {
        if (!Numbers.TryGetValue(name, out float number))
        {
            Log.Error($"balance.csv has no row \"{name}\": it counts as 1");
            number = 1;
            Numbers[name] = number;         // says so once
        }
        return number;
    }

    /// <summary>The minimum and maximum damage of a special; its level starts at 1.</summary>
    public float[] GetSP_MinMaxDamage(float currentDamage, eSpecialPowerType specialPower, int sp_level)
    {
        List<float> factors = specialPower switch
        {
            eSpecialPowerType.SP_1 => minDamageSP_1,
            eSpecialPowerType.SP_2 => minDamageSP_2,
            eSpecialPowerType.SP_3 => minDamageSP_3,
            _ => [],
        };
        if (sp_level < 1 || sp_level > factors.Count)
            return [0, 0];

        float least = factors[sp_level - 1] * currentDamage;
        float most = specialPower == eSpecialPowerType.SP_3 ? least : least * Number("perfect_special");
        return [least, most];
    }

    /// <summary>The damage formula of light and heavy attacks. A guard lets a share of it through (chip damage). There are no critical hits.</summary>
    public float GetDamageValue(float currentDamage, eCharacterState state, bool bIsOpponentInBlock) =>
        damageValues.GetValueOrDefault(state) * currentDamage * (bIsOpponentInBlock ? Number("guarded_damage") : 1);

    /// <summary>The total experience that a robot needs to reach a level.</summary>
    public float GetXpRequiredForLevelUp(int currentLevel)
    {
        float sum = 0, most = Number("most_xp");
        for (int level = Math.Min(currentLevel, MostLevels); level >= 1 && sum < most; level--)
            sum += XpOfLevel(level);
        return Math.Min(sum, most);
    }

    float XpOfLevel(int level)
    {
        for (int i = levelUpWrtXpValues.Count - 1; i >= 0; i--)
            if (levelUpWrtXpValues[i].levelUpTo <= level)
                return levelUpWrtXpValues[i].totalXpRequired;
        return 0;
    }

    public float GetLevelUpMulFac(eRobotRanks rank, eRobotCardTypes cardType) => ByRank(rank, cardType, levelUpBronze, levelUpSilver, levelUpGold);
    public float GetPromotionMulFac(eRobotRanks rank, eRobotCardTypes cardType) => ByRank(rank, cardType, promotionBronze, promotionSilver, promotionGold);
    public float GetLevelUpDamageMulFac(int level) => level > Number("slow_growth_level") ? Number("slow_growth") : 1;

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
