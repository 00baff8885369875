namespace Clankdown.Rules;

/// <summary>
/// Reads the game balance from two files: a list of numbers, and then an older one with sections. If both have a number, the older file's counts,
/// because a download can replace it. BalanceFiles.cs of tools/Tables writes both.
/// </summary>
sealed class BalanceFile(GameCalculation balance)
{
    const string PlainNumbers = "data/config/balance.txt";

    /// <summary>Sections of plain numbers, and what balance.csv calls these.</summary>
    static readonly Dictionary<string, string[]> PlainSections = new()
    {
        ["_SPP_DATA_START"] = ["meter_hit_given", "meter_hit_taken", "meter_special_taken"],
        ["_GAME_LOSE_XP_DATA_START"] = ["lost_fight_xp"],
        ["_GAME_LOSE_COINS_DATA_START"] = ["lost_fight_coins"],
        ["_SAFE_DISTANCE_DATA_START"] = ["distance"],
        ["_SPP_PER_SEC_DATA_START"] = ["meter_bench"],
        ["_HEALTH_PER_SEC_DATA_START"] = ["bench_repair"],
        ["_SETTINGS_DATA_START"] = ["most_xp", "slow_growth_level", "slow_growth"],
        ["_BATTERY_FILLING_TIME_DATA_START"] = ["battery_level"],
    };

    static readonly string[] AboveZero = ["meter_bench", "bench_repair", "battery_level"];

    public void Read()
    {
        string numbers = Content.Folder.Text(PlainNumbers) ?? ContentFolder.Shipped.Text(PlainNumbers) ?? "";       // older tables do not have them
        foreach (TableRow line in new GameTable(PlainNumbers, numbers.Split('\n')).Rows())
            ReadNumber(line, 1, line[0]);

        GameTable table = GameTable.Open("config/game_calculations.txt");
        if (!table.Sections().Any())
            table.Line(0).Fail("all of its sections", "are missing: the game goes by plain numbers");
        foreach ((string section, List<TableRow> rows) in table.Sections())
        {
            if (section == "_SP_DATA_START")
                ReadSpecials(rows);
            else
                foreach ((int row, TableRow line) in rows.Index())
                    ReadRow(section, row, line);
        }
        if (balance.damageValues.Count == 0)        // a fight in which nothing hurts would never end
            for (eCharacterState blow = eCharacterState.LP1; blow <= eCharacterState.HP3; blow++)
                balance.damageValues[blow] = 1;
    }

    void ReadRow(string section, int row, TableRow line)
    {
        switch (section)
        {
            case "_LEVEL_UP_DAMAGE_INCR_DATA_START":
                ReadRank(line, row, balance.levelUpBronze, balance.levelUpSilver, balance.levelUpGold);
                break;
            case "_PROMO_DAMAGE_INCR_DATA_START":
                ReadRank(line, row, balance.promotionBronze, balance.promotionSilver, balance.promotionGold);
                break;
            case "_ACTION_DAMAGE_DATA_START":
                ReadAttack(line);
                break;
            case "_LEVEL_UP_WRT_XP_DATA_START" when line.Int(0, "level", out int level) & line.Float(1, "experience", out float xp):
                balance.levelUpWrtXpValues.Add(new LevelUpWrtXp(level, xp));
                break;
            case "_SMART_SYSTEM_DATA_START" when row == 0:
                ReadHelp(line);
                break;
            case "_PUSH_DATA_START" when line.Int(0, "coins", out int coins):
                balance.pushCoinsvalue.Add(coins);
                break;
            default:
                foreach ((int field, string name) in PlainSections.GetValueOrDefault(section, []).Index())
                    ReadNumber(line, field, name);
                break;
        }
    }

    /// <summary>Rows that name no special continue the one before.</summary>
    void ReadSpecials(List<TableRow> rows)
    {
        List<float>? factors = null;
        foreach (TableRow line in rows)
        {
            string key = line[0];
            if (key == "maxDamageMulFac")
            {
                ReadNumber(line, 1, "perfect_special");
                factors = null;
            }
            else if (key.Contains("_UNLOCK_LEVEL_", StringComparison.Ordinal))
            {
                if (UnlockLevel(key) is (int special, int grade))
                    line.Int(1, key, out balance.SPUnlockLevels[special][grade]);
                factors = null;
            }
            else
            {
                factors = key switch
                {
                    "SP_1" => balance.minDamageSP_1,
                    "SP_2" => balance.minDamageSP_2,
                    "SP_3" => balance.minDamageSP_3,
                    _ => factors,
                };
                if (factors != null)
                    ReadFactors(line, factors);
            }
        }
    }

    static void ReadFactors(TableRow line, List<float> factors)
    {
        for (int level = 1; level < line.Count; level++)
        {
            line.Float(level, $"level {level}", out float factor);
            if (level <= factors.Count)
                factors[level - 1] = factor;
            else
                factors.Add(factor);
        }
    }

    (int Special, int Grade)? UnlockLevel(string key)
    {
        for (int special = 0; special < balance.SPUnlockLevels.Length; special++)
            for (int grade = 0; grade < balance.SPUnlockLevels[special].Length; grade++)
            {
                string nameOfGrade = $"{(eRobotCardTypes)grade}".ToUpperInvariant();
                if (key == $"{(eSpecialPowerType)special}_UNLOCK_LEVEL_{nameOfGrade}")
                    return (special, grade);
            }
        return null;
    }

    static void ReadRank(TableRow line, int rank, float[] bronze, float[] silver, float[] gold)
    {
        if (rank >= bronze.Length)
            return;

        line.Float(1, "bronze", out bronze[rank]);
        line.Float(2, "silver", out silver[rank]);
        line.Float(3, "gold", out gold[rank]);
    }

    void ReadAttack(TableRow line)
    {
        if (line[0] == "blockMulFac")
            ReadNumber(line, 1, "guarded_damage");
        else if (Strings.TryParseMember(line[0], out eCharacterState state)
            && state is >= eCharacterState.LP1 and <= eCharacterState.HP3 && line.Float(1, line[0], out float factor))
            balance.damageValues[state] = factor;
    }

    void ReadHelp(TableRow line)
    {
        ReadNumber(line, 0, "help_after");
        ReadNumber(line, 1, "help_again_after");
        for (int i = 2; i < line.Count; i++)
            if (line.Enum(i, $"condition {i - 1}", out eSmartSystemConditions condition))
                balance.smartSystemPriotities.Add(condition);
    }

    void ReadNumber(TableRow line, int field, string name)
    {
        if (!line.Float(field, name, out float number))
            return;

        if (number <= 0 && AboveZero.Contains(name))
            line.Fail(name, "must be above 0");
        else
            balance.Numbers[name] = number;
    }
}
