namespace Clankdown.Compatibility;

/// <summary>
/// The balance in the file of older versions, config/game_calculations.txt: a section for each kind of number. The game reads tables in its place, and ships this file for others.
/// A script can make the game go by such a file (<c>Read</c>). Where that has a number for each rank or level and the game only one, the first counts.
/// </summary>
public static class BalanceFile
{
    static readonly string[] Grades = ["bronze", "silver", "gold"];

    /// <summary>Which number of balance.csv stands where: by section, row and field. "" is something else. Further rows are like the last one here.</summary>
    static readonly Dictionary<string, string[][]> Places = new()
    {
        ["_SPP_DATA_START"] = [["MeterHitGiven", "MeterHitTaken", "MeterSpecialTaken"]],
        ["_LEVEL_UP_DAMAGE_INCR_DATA_START"] = [["", "LevelGrowth"], []],
        ["_PROMO_DAMAGE_INCR_DATA_START"] = [[], ["", "Promotion_bronze", "Promotion_silver", "Promotion_gold"], []],
        ["_GAME_LOSE_XP_DATA_START"] = [["LostFightXp"]],
        ["_GAME_LOSE_COINS_DATA_START"] = [["LostFightCoins"]],
        ["_LEVEL_UP_WRT_XP_DATA_START"] = [["", "LevelXp"], []],
        ["_SAFE_DISTANCE_DATA_START"] = [["Distance"]],
        ["_SPP_PER_SEC_DATA_START"] = [["MeterBench"]],
        ["_HEALTH_PER_SEC_DATA_START"] = [["BenchRepair"]],
        ["_SMART_SYSTEM_DATA_START"] = [["HelpAfter", "HelpAgainAfter"], []],
        ["_SETTINGS_DATA_START"] = [["MostXp", "SlowGrowthLevel", "SlowGrowth"]],
        ["_BATTERY_FILLING_TIME_DATA_START"] = [["BatteryLevel"]],
        ["_PUSH_DATA_START"] = [["ReminderPoints_1"], ["ReminderPoints_2"], ["ReminderPoints_3"], []],
    };

    extension(GameCalculation balance)
    {
        /// <summary>What the file does not say stays as it is.</summary>
        public void Read(GameTable file)
        {
            foreach ((string section, List<TableRow> rows) in file.Sections())
                foreach ((int i, TableRow row) in rows.Index())
                {
                    if (section is "_SP_DATA_START" or "_ACTION_DAMAGE_DATA_START")
                        balance.ReadNamed(row);
                    else if (Places.TryGetValue(section, out string[][]? places))
                        foreach ((int field, string name) in places[Math.Min(i, places.Length - 1)].Index())
                            balance.ReadNumber(row, field, name);
                }
        }

        /// <summary>A row whose first field says what the others are.</summary>
        void ReadNamed(TableRow row)
        {
            switch (row[0].Split('_'))
            {
                case ["SP", var number]:
                    for (int level = 1; level < row.Count; level++)
                        if (row.Float(level, $"level {level}", out float damage))
                            balance.SpecialDamage[(Special(number), level)] = damage;
                    break;
                case ["SP", var number, "UNLOCK", "LEVEL", var grade]:
                    if (row.Int(1, row[0], out int opensAt))
                        balance.OpenAt(opensAt, Special(number), Enum.Parse<eRobotCardTypes>(grade, ignoreCase: true));
                    break;
                case ["maxDamageMulFac"]:
                    balance.ReadNumber(row, 1, "PerfectSpecial");
                    break;
                case ["blockMulFac"]:
                    balance.ReadNumber(row, 1, "GuardedDamage");
                    break;
                case [['L' or 'H', 'P', _] blow]:
                    balance.ReadNumber(row, 1, blow);
                    break;
            }
        }

        void ReadNumber(TableRow row, int field, string name)
        {
            if (name != "" && row.Float(field, name, out float number))
                Balance.Numbers[name] = number;
        }

        /// <summary>Before this level, a special is locked. Levels without a price are not for sale.</summary>
        void OpenAt(int opensAt, eSpecialPowerType special, eRobotCardTypes grade)
        {
            for (int level = 1; level < opensAt; level++)
                balance.UnlockPrices.TryAdd((special, grade, level), default);
            balance.UnlockPrices.Remove((special, grade, opensAt));
        }
    }

    static eSpecialPowerType Special(string number) => Enum.Parse<eSpecialPowerType>($"SP_{number}");

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new("config/game_calculations.txt", MadeFile.Note("balance", "specials", "special_unlocks") + "\n" + Calculations());
        yield return new("config/purchasedata.txt",
            [MadeFile.Note("special_unlocks"), $"MaxLevels,{PurchaseData.Instance.maxLevels}", .. PurchaseData.Instance.itemList.Values.SelectMany(Unlock)]);
        yield return new("AITagging/tagging_params.txt", MadeFile.Note("balance") + "\n" + Tagging());
    }

    /// <summary>A number of balance.csv, as text.</summary>
    public static string Number(string name) => Table.Rows("balance").First(row => row["name"] == name)["value"];

    static string Calculations()
    {
        Func<string, string> of = Number;
        return $"""
            _SP_DATA_START
            SP_1,{Damage(1)}
            SP_2,{Damage(2)}
            SP_3,{Damage(3)}
            maxDamageMulFac,{of("PerfectSpecial")}
            SP_1_UNLOCK_LEVEL_BRONZE,1
            SP_1_UNLOCK_LEVEL_SILVER,1
            SP_1_UNLOCK_LEVEL_GOLD,1
            {Lines(Unlocks().Select(levels => $"SP_{levels.Key.Special}_UNLOCK_LEVEL_{levels.Key.Grade},{levels.Count() + 1}"))}
            _SP_DATA_END
            _SPP_DATA_START
            {of("MeterHitGiven")},{of("MeterHitTaken")},{of("MeterSpecialTaken")}
            _SPP_DATA_END
            _LEVEL_UP_DAMAGE_INCR_DATA_START
            {Ranks((promotion, rank) => Numeral.Read(of("LevelGrowth")) * MathF.Pow(promotion, rank))}
            _LEVEL_UP_DAMAGE_INCR_DATA_END
            _PROMO_DAMAGE_INCR_DATA_START
            {Ranks((promotion, rank) => rank == 0 ? 1 : promotion)}
            _PROMO_DAMAGE_INCR_DATA_END
            _ACTION_DAMAGE_DATA_START
            LP1,{of("LP1")}
            LP2,{of("LP2")}
            LP3,{of("LP3")}
            LP4,{of("LP4")}
            HP1,{of("HP1")}
            HP2,{of("HP2")}
            HP3,{of("HP3")}
            blockMulFac,{of("GuardedDamage")}
            _ACTION_DAMAGE_DATA_END
            _GAME_LOSE_XP_DATA_START
            {of("LostFightXp")}
            _GAME_LOSE_XP_DATA_END
            _GAME_LOSE_COINS_DATA_START
            {of("LostFightCoins")}
            _GAME_LOSE_COINS_DATA_END
            _LEVEL_UP_WRT_XP_DATA_START
            1,{of("LevelXp")}
            _LEVEL_UP_WRT_XP_DATA_END
            _SAFE_DISTANCE_DATA_START
            {of("Distance")}
            _SAFE_DISTANCE_DATA_END
            _SPP_PER_SEC_DATA_START
            {of("MeterBench")}
            _SPP_PER_SEC_DATA_END
            _HEALTH_PER_SEC_DATA_START
            {of("BenchRepair")}
            _HEALTH_PER_SEC_DATA_END
            _SMART_SYSTEM_DATA_START
            {of("HelpAfter")},{of("HelpAgainAfter")},{string.Join(',', SmartSystem.Remedies.Keys)}
            _SMART_SYSTEM_DATA_END
            _SETTINGS_DATA_START
            {of("MostXp")},{of("SlowGrowthLevel")},{of("SlowGrowth")}
            _SETTINGS_DATA_END
            _BATTERY_FILLING_TIME_DATA_START
            {of("BatteryLevel")}
            _BATTERY_FILLING_TIME_DATA_END
            _PUSH_DATA_START
            {of("ReminderPoints_1")}
            {of("ReminderPoints_2")}
            {of("ReminderPoints_3")}
            _PUSH_DATA_END

            """;

        string Damage(int special) => string.Join(',', Levels(special).Select(level => level["damage"]));

        string Ranks(Func<float, int, float> factor)
        {
            List<string> lines = [];
            foreach (eRobotRanks rank in Enum.GetValues<eRobotRanks>().Where(known => known < eRobotRanks.MaxRank))
            {
                var factors = Grades.Select(grade => factor(Numeral.Read(of($"Promotion_{grade}")), (int)rank));
                lines.Add($"{rank},{string.Join(',', factors.Select(value => value.ToString("0.####")))}");
            }
            return Lines(lines);
        }
    }

    /// <summary>When a rival tags. The file has room for several jobs and more numbers.</summary>
    static string Tagging() => $"NORMAL,{Number("RivalTags")},0,0,0\n";

    static IEnumerable<IGrouping<(string Special, string Grade), Row>> Unlocks() =>
        Table.Rows("special_unlocks").GroupBy(row => (row["special"], row["grade"].ToUpperInvariant()));

    static IEnumerable<string> Unlock(purchaseItem special) =>
    [
        "_DATA_START", special.itemName,
        $"GOLD_POINTS,{string.Join(',', special.itemPrices[0])}", $"DIGI_POINTS,{string.Join(',', special.itemPrices[1])}",
        "_DATA_END",
    ];

    /// <summary>The prices of a special's levels for robots of a grade, in digi points and in gold, and the discount for buying them all at once.</summary>
    public static string Upgrades(int special, string grade) => string.Join(',',
        [.. Levels(special).Select(level => $"{level[grade]}-{Math.Round(level.Whole(grade) / Numeral.Read(Number("GoldPoint")))}"), Number("UpgradeDiscount")]);

    static IEnumerable<Row> Levels(int special) => Table.Rows("specials").Where(row => row["special"] == $"{special}");

    static string Lines(IEnumerable<string> lines) => string.Join('\n', lines);
}
