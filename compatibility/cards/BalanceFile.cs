namespace Clankdown.Compatibility;

/// <summary>
/// The balance in the file of older versions, config/game_calculations.txt: a section for each kind of number. The game reads tables in its place, and ships this file for others.
/// A script can make the game go by such a file (<c>Read</c>). Where that has a number for each rank or level and the game only one, the first counts.
/// </summary>
public static class BalanceFile
{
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
}
