using System.Runtime.CompilerServices;

namespace Clankdown.Rules;

/// <summary>The numbers of balance.csv, which explains each of them. A new one is a row there, and a line of the same name here.</summary>
public static class Balance
{
    /// <summary>Numbers by which the game divides.</summary>
    static readonly string[] AboveZero = [nameof(MeterBench), nameof(BenchRepair), nameof(BenchRepairHealth), nameof(BatteryLevel), nameof(GoldPoint)];

    // blows, tags and the special meter
    public static float Damage(eCharacterState blow) => Number(Enum.GetName(blow)!);
    public static float GuardedDamage => Number();
    public static float Distance => Number();
    public static float TagLock => Number();
    public static float RivalTagLock => Number();
    public static float MeterHitGiven => Number();
    public static float MeterHitTaken => Number();
    public static float MeterSpecialTaken => Number();
    public static float MeterBench => Number();

    // specials
    public static float PerfectSpecial => Number();
    public static float RivalSpecialMost => Number();
    public static float ThirdSpecialAgain => Number();
    public static float GoldPoint => Number();
    public static int UpgradeDiscount => Whole();

    // robots
    public static float BenchRepair => Number();
    public static float BenchRepairHealth => Number();
    public static float BatteryLevel => Number();
    public static float LevelXp => Number();
    public static float MostXp => Number();
    public static float LevelGrowth => Number();
    public static int SlowGrowthLevel => Whole();
    public static float SlowGrowth => Number();
    public static float Promotion(eRobotCardTypes grade) => Number($"Promotion_{grade}");

    // what a fight pays
    public static float OldWorksCoins => Number();
    public static float LostFightCoins => Number();
    public static float LostFightXp => Number();
    public static int LostChallengeCoins => Whole();

    // help after defeats, and how hard the next fight is
    public static int HelpAfter => Whole();
    public static int HelpAgainAfter => Whole();
    public static int HandicapWin => Whole();
    public static int HandicapDefeat => Whole();
    public static int HandicapToughest => Whole();
    public static int HandicapWeakest => Whole();
    public static float RivalTags => Number();

    // exhibitions
    public static int[] ExhibitionCoins => Numbered(4);
    public static float ExhibitionLevel => Number();
    public static int ExhibitionPrice => Whole();
    public static float ExhibitionPriceGrowth => Number();
    public static float ExhibitionWorksGrowth => Number();
    public static int ExhibitionReels => Whole();
    public static int ExhibitionRepeat => Whole();
    public static int GuestOfferChance => Whole();
    public static int GuestOfferPause => Whole();
    public static int GuestDiscount(eRobotCardTypes grade) => Whole($"GuestDiscount_{grade}");

    // the shop, and what is free
    public static float UsedCard => Number();
    public static int SynergyDiscount => Whole();
    public static int DealHours => Whole();
    public static int DealPause => Whole();
    public static int[] OwnedLessLikely => Numbered(4);
    public static int ReelLevels => Whole();
    public static int ReelLaunches => Whole();
    public static int ReelAfterLaunch => Whole();
    public static int ReelAfterOther => Whole();
    public static int ReelPause => Whole();
    public static int MostReelEnergy => Whole();
    public static int MostReelDigi => Whole();
    public static int MostReelGold => Whole();
    public static bool HasDailyRewards => Number() != 0;
    public static int[] ReminderPoints => Numbered(3);

    /// <summary>All numbers by their names in the table. Scripts and tests may change them.</summary>
    public static Dictionary<string, float> Numbers => App.State<All>().Numbers;

    /// <summary>Several rows, such as "ExhibitionCoins_1" to "ExhibitionCoins_4".</summary>
    static int[] Numbered(int count, [CallerMemberName] string name = "") => [.. Enumerable.Range(1, count).Select(i => Whole($"{name}_{i}"))];

    static int Whole([CallerMemberName] string name = "") => (int)Number(name);

    /// <summary>The number with the name of the caller. A name without a row is an error, which fails every test that comes across it.</summary>
    static float Number([CallerMemberName] string name = "")
    {
        if (Numbers.TryGetValue(name, out float number))
            return number;

        Log.Error($"content/tables/balance.csv: the row \"{name}\" is missing, and counts as 1");
        return Numbers[name] = 1;           // says so once
    }

    sealed class All
    {
        public readonly Dictionary<string, float> Numbers = [];

        public All()
        {
            foreach (Row row in Table.Rows("balance"))
                if (row.Text("name", out string name))
                {
                    bool isRight = AboveZero.Contains(name) ? row.Positive("value", out float number) : row.Float("value", out number);
                    Numbers[name] = isRight ? number : 1;
                }
        }
    }
}
