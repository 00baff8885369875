namespace Clankdown.Rules;

/// <summary>The numbers of balance.csv, which explains each of them. A new one is a row there, and a line here.</summary>
public static class Balance
{
    /// <summary>Numbers by which the game divides.</summary>
    static readonly string[] AboveZero = ["meter_bench", "bench_repair", "battery_level"];

    // blows, tags and the special meter
    public static float Damage(eCharacterState blow) => Number(Enum.GetName(blow)!);
    public static float GuardedDamage => Number("guarded_damage");
    public static float Distance => Number("distance");
    public static float TagLock => Number("tag_lock");
    public static float RivalTagLock => Number("rival_tag_lock");
    public static float MeterHitGiven => Number("meter_hit_given");
    public static float MeterHitTaken => Number("meter_hit_taken");
    public static float MeterSpecialTaken => Number("meter_special_taken");
    public static float MeterBench => Number("meter_bench");

    // specials
    public static float PerfectSpecial => Number("perfect_special");
    public static float RivalSpecialMost => Number("rival_special_most");
    public static float ThirdSpecialAgain => Number("third_special_again");
    public static int UpgradeDiscount => (int)Number("upgrade_discount");

    // robots
    public static float BenchRepair => Number("bench_repair");
    public static float BatteryLevel => Number("battery_level");
    public static float LevelXp => Number("level_xp");
    public static float MostXp => Number("most_xp");
    public static float LevelGrowth => Number("level_growth");
    public static int SlowGrowthLevel => (int)Number("slow_growth_level");
    public static float SlowGrowth => Number("slow_growth");
    public static float Promotion(eRobotCardTypes grade) => Number($"promotion_{grade}");

    // what a fight pays
    public static float OldWorksCoins => Number("old_works_coins");
    public static float LostFightCoins => Number("lost_fight_coins");
    public static float LostFightXp => Number("lost_fight_xp");
    public static int LostChallengeCoins => (int)Number("lost_challenge_coins");

    // help after defeats, and how hard the next fight is
    public static int HelpAfter => (int)Number("help_after");
    public static int HelpAgainAfter => (int)Number("help_again_after");
    public static int HandicapWin => (int)Number("handicap_win");
    public static int HandicapDefeat => (int)Number("handicap_defeat");
    public static int HandicapToughest => (int)Number("handicap_toughest");
    public static int HandicapWeakest => (int)Number("handicap_weakest");
    public static float RivalTags => Number("rival_tags");

    // exhibitions
    public static int[] ExhibitionCoins => [.. Enumerable.Range(1, 4).Select(i => (int)Number($"exhibition_coins_{i}"))];
    public static float ExhibitionLevel => Number("exhibition_level");
    public static int ExhibitionPrice => (int)Number("exhibition_price");
    public static float ExhibitionPriceGrowth => Number("exhibition_price_growth");
    public static float ExhibitionWorksGrowth => Number("exhibition_works_growth");
    public static int ExhibitionReels => (int)Number("exhibition_reels");
    public static int ExhibitionRepeat => (int)Number("exhibition_repeat");
    public static int GuestOfferChance => (int)Number("guest_offer_chance");
    public static int GuestOfferPause => (int)Number("guest_offer_pause");
    public static int GuestDiscount(eRobotCardTypes grade) => (int)Number($"guest_discount_{grade}");

    // the shop, and what is free
    public static int DealHours => (int)Number("deal_hours");
    public static int DealPause => (int)Number("deal_pause");
    public static int[] OwnedLessLikely => [(int)Number("owned_once"), (int)Number("owned_twice"), (int)Number("owned_3_times"), (int)Number("owned_4_times")];
    public static int MostReelEnergy => (int)Number("reel_most_energy");
    public static int MostReelDigi => (int)Number("reel_most_digi");
    public static int MostReelGold => (int)Number("reel_most_gold");
    public static bool HasDailyRewards => Number("daily_rewards") != 0;
    public static int ReminderPoints(int reminder) => (int)Number($"reminder_{reminder + 1}");

    /// <summary>All numbers by their names in the table. Scripts and tests may change them.</summary>
    public static Dictionary<string, float> Numbers => App.State<All>().Numbers;

    /// <summary>A name without a row is an error, which fails every test that comes across it.</summary>
    static float Number(string name)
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
