namespace Clankdown.Rules;

/// <summary>The formulas of the game balance, and the tables of the specials. All other numbers are in <see cref="Balance"/>.</summary>
public sealed class GameCalculation
{
    public const int MaxPromotionsAvailable = 5;

    /// <summary>The damage of a special at each of its levels, in multiples of the robot's power.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, int Level), float> SpecialDamage = [];

    /// <summary>What the levels of a special cost, in digi points.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, eRobotCardTypes Grade, int Level), int> UpgradePrices = [];

    /// <summary>What it costs to open a special, by the level of the robot. At the first level without a price, the special opens by itself.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, eRobotCardTypes Grade, int Level), (int Gold, int Digi)> UnlockPrices = [];

    public GameCalculation()
    {
        foreach (Row row in Table.Rows("specials"))
            if (row.Int("special", out int special) & row.Int("level", out int level) & row.Float("damage", out float damage))
            {
                SpecialDamage[(Special(special), level)] = damage;
                foreach (eRobotCardTypes grade in (ReadOnlySpan<eRobotCardTypes>)[eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold])
                    if (row.Int($"{grade}", out int price))
                        UpgradePrices[(Special(special), grade, level)] = price;
            }
        foreach (Row row in Table.Rows("special_unlocks"))
            if (row.Int("special", out int special) & row.Enum("grade", out eRobotCardTypes grade) & row.Int("level", out int level)
                & row.Int("gold", out int gold) & row.Int("digi", out int digi))
                UnlockPrices[(Special(special), grade, level)] = (gold, digi);

        static eSpecialPowerType Special(int number) => (eSpecialPowerType)(number - 1);
    }

    public static GameCalculation Instance => App.State<GameCalculation>();

    /// <summary>The minimum and maximum damage of a special; its level starts at 1.</summary>
    public float[] GetSP_MinMaxDamage(float currentDamage, eSpecialPowerType specialPower, int sp_level)
    {
        float least = SpecialDamage.GetValueOrDefault((specialPower, sp_level)) * currentDamage;
        float most = specialPower == eSpecialPowerType.SP_3 ? least : least * Balance.PerfectSpecial;
        return [least, most];
    }

    /// <summary>The damage formula of light and heavy attacks. A guard lets a share of it through (chip damage). There are no critical hits.</summary>
    public float GetDamageValue(float currentDamage, eCharacterState state, bool bIsOpponentInBlock) =>
        state.IsBlow() ? Balance.Damage(state) * currentDamage * (bIsOpponentInBlock ? Balance.GuardedDamage : 1) : 0;

    /// <summary>The total experience that a robot needs to reach a level.</summary>
    public float GetXpRequiredForLevelUp(int currentLevel) => Math.Min(Math.Max(0, currentLevel) * Balance.LevelXp, Balance.MostXp);

    /// <summary>Armour and power of a robot at a level and a rank. At high levels, its power grows more slowly.</summary>
    public APS GetAPS(eRobotCardName robot, int level, eRobotRanks rank)
    {
        StructRobotBasicInfo info = RobotCatalogue.Instance[robot];
        float promotions = MathF.Pow(Balance.Promotion(info.cardType), (int)rank);
        float growth = Balance.LevelGrowth, slow = Math.Max(0, level - Balance.SlowGrowthLevel), fast = level - 1 - slow;
        return new APS(
            info.health * promotions * (1 + growth * (fast + slow)),
            info.damage * promotions * (1 + growth * (fast + slow * Balance.SlowGrowth)));
    }

    /// <summary>The level at which a special of a robot opens by itself.</summary>
    public int GetUnlockLevel(eSpecialPowerType sp, eRobotCardTypes type)
    {
        int level = 1;
        while (UnlockPrices.ContainsKey((sp, type, level)))
            level++;
        return level;
    }
}
