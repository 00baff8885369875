namespace Clankdown.Rules;

/// <summary>The game balance: the numbers of balance.csv, specials.csv and special_unlocks.csv, and the formulas built on them.</summary>
public sealed class GameCalculation
{
    public const int MaxPromotionsAvailable = 5;

    /// <summary>All rows of balance.csv, see <see cref="Number"/>.</summary>
    public readonly Dictionary<string, float> Numbers = [];

    /// <summary>The damage of a special at each of its levels, in multiples of the robot's power.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, int Level), float> SpecialDamage = [];

    /// <summary>What the levels of a special cost, in digi points.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, eRobotCardTypes Grade, int Level), int> UpgradePrices = [];

    /// <summary>What it costs to open a special, by the level of the robot. At the first level without a price, the special opens by itself.</summary>
    public readonly Dictionary<(eSpecialPowerType Special, eRobotCardTypes Grade, int Level), (int Gold, int Digi)> UnlockPrices = [];

    /// <summary>Numbers by which the game divides.</summary>
    static readonly string[] AboveZero = ["meter_bench", "bench_repair", "battery_level"];

    public GameCalculation()
    {
        foreach (Row row in Table.Rows("balance"))
            if (row.Text("name", out string name))
            {
                bool isRight = row.Float("value", out float number)
                    && (number > 0 || !AboveZero.Contains(name) || row.Wrong("value", row["value"], "is not above 0"));
                Numbers[name] = isRight ? number : 1;
            }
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
        float least = SpecialDamage.GetValueOrDefault((specialPower, sp_level)) * currentDamage;
        float most = specialPower == eSpecialPowerType.SP_3 ? least : least * Number("perfect_special");
        return [least, most];
    }

    /// <summary>The damage formula of light and heavy attacks. A guard lets a share of it through (chip damage). There are no critical hits.</summary>
    public float GetDamageValue(float currentDamage, eCharacterState state, bool bIsOpponentInBlock) =>
        state.IsBlow() ? Number(Enum.GetName(state)!) * currentDamage * (bIsOpponentInBlock ? Number("guarded_damage") : 1) : 0;

    /// <summary>The total experience that a robot needs to reach a level.</summary>
    public float GetXpRequiredForLevelUp(int currentLevel) => Math.Min(Math.Max(0, currentLevel) * Number("level_xp"), Number("most_xp"));

    /// <summary>Armour and power of a robot at a level and a rank. At high levels, its power grows more slowly.</summary>
    public APS GetAPS(eRobotCardName robot, int level, eRobotRanks rank)
    {
        StructRobotBasicInfo info = RobotCatalogue.Instance[robot];
        float promotions = MathF.Pow(Number($"promotion_{info.cardType}"), (int)rank);
        float growth = Number("level_growth"), slow = Math.Max(0, level - Number("slow_growth_level")), fast = level - 1 - slow;
        return new APS(
            info.health * promotions * (1 + growth * (fast + slow)),
            info.damage * promotions * (1 + growth * (fast + slow * Number("slow_growth"))));
    }

    /// <summary>The level at which a special of a robot opens by itself.</summary>
    public int GetUnlockLevel(eSpecialPowerType sp, eRobotCardTypes type)
    {
        int level = 1;
        while (UnlockPrices.ContainsKey((sp, type, level)))
            level++;
        return level;
    }

    /// <summary>The digi points that a reminder brings.</summary>
    /// <param name="id">Counted from 0.</param>
    public int GetPushData(int id) => (int)Numbers.GetValueOrDefault($"reminder_{id + 1}");
}
