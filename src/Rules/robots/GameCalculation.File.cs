namespace Clankdown.Rules;

/// <content>Parses the file, section by section. BalanceFiles.cs of tools/Tables writes it.</content>
public sealed partial class GameCalculation
{
    const string Path = "config/game_calculations.txt";
    const float FullMeter = 300;

    void ReadFile()
    {
        GameTable table = GameTable.Open(Path);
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
        if (damageValues.Count == 0)        // a fight in which nothing hurts would never end
            for (eCharacterState blow = eCharacterState.LP1; blow <= eCharacterState.HP3; blow++)
                damageValues[blow] = 1;
    }

    void ReadRow(string section, int row, TableRow line)
    {
        switch (section)
        {
            case "_SPP_DATA_START":
                line.Float(0, "points of an action", out SPP_ActionIncrValue);
                line.Float(1, "points of a reaction", out SPP_ReactionIncrValue);
                line.Float(2, "points of a special reaction", out SPP_SpecialReactionIncrValue);
                break;
            case "_LEVEL_UP_DAMAGE_INCR_DATA_START":
                ReadRank(line, row, levelUpBronze, levelUpSilver, levelUpGold);
                break;
            case "_PROMO_DAMAGE_INCR_DATA_START":
                ReadRank(line, row, promotionBronze, promotionSilver, promotionGold);
                break;
            case "_ACTION_DAMAGE_DATA_START":
                ReadAttack(line);
                break;
            case "_GAME_LOSE_XP_DATA_START":
                line.Float(0, "experience of a lost fight", out gameLoseXpMulFac);
                break;
            case "_GAME_LOSE_COINS_DATA_START":
                line.Float(0, "coins of a lost fight", out gameLoseCoinsMulFac);
                break;
            case "_LEVEL_UP_WRT_XP_DATA_START" when line.Int(0, "level", out int level) & line.Float(1, "experience", out float xp):
                levelUpWrtXpValues.Add(new LevelUpWrtXp(level, xp));
                break;
            case "_SAFE_DISTANCE_DATA_START":
                line.Float(0, "distance", out distanceBetweenRobots);
                break;
            case "_SPP_PER_SEC_DATA_START" when Seconds(line, out float seconds):
                unit_spp_per_sec = FullMeter / seconds;
                break;
            case "_HEALTH_PER_SEC_DATA_START" when Seconds(line, out float seconds):
                unit_health_per_sec = 1 / seconds;
                break;
            case "_SMART_SYSTEM_DATA_START" when row == 0:
                ReadSmartHelp(line);
                break;
            case "_SETTINGS_DATA_START":
                line.Float(0, "most experience", out maxXpLimit);
                line.Int(1, "level of reduced damage", out reduceDamageAtLevel);
                line.Float(2, "factor of reduced damage", out damageMulFac);
                break;
            case "_BATTERY_FILLING_TIME_DATA_START" when Seconds(line, out float seconds):
                batteryRegenerationSec = (int)seconds;
                break;
            case "_PUSH_DATA_START" when line.Int(0, "coins", out int coins):
                pushCoinsvalue.Add(coins);
                break;
            case "_NUMBERS_DATA_START" when line.Float(1, line[0], out float number):
                Numbers[line[0]] = number;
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
                line.Float(1, key, out maxDamageMulFac);
                factors = null;
            }
            else if (key.Contains("_UNLOCK_LEVEL_", StringComparison.Ordinal))
            {
                if (UnlockLevel(key) is var (special, grade))
                    line.Int(1, key, out SPUnlockLevels[special][grade]);
                factors = null;
            }
            else
            {
                factors = key switch { "SP_1" => minDamageSP_1, "SP_2" => minDamageSP_2, "SP_3" => minDamageSP_3, _ => factors };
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

    static (int Special, int Grade)? UnlockLevel(string key)
    {
        for (int special = 0; special < Specials; special++)
            for (int grade = 0; grade < Grades; grade++)
                if (key == $"{(eSpecialPowerType)special}_UNLOCK_LEVEL_{((eRobotCardTypes)grade).ToString().ToUpperInvariant()}")
                    return (special, grade);
        return null;
    }

    static void ReadRank(TableRow line, int rank, float[] bronze, float[] silver, float[] gold)
    {
        if (rank >= Ranks)
            return;

        line.Float(1, "bronze", out bronze[rank]);
        line.Float(2, "silver", out silver[rank]);
        line.Float(3, "gold", out gold[rank]);
    }

    void ReadAttack(TableRow line)
    {
        if (line[0] == nameof(blockMulFac))
            line.Float(1, line[0], out blockMulFac);
        else if (Strings.TryParseMember(line[0], out eCharacterState state)
            && state is >= eCharacterState.LP1 and <= eCharacterState.HP3 && line.Float(1, line[0], out float factor))
            damageValues[state] = factor;
    }

    void ReadSmartHelp(TableRow line)
    {
        line.Int(0, "fights lost in a row", out fightLostInRow);
        line.Int(1, "cooldown", out cooldownPeriod);
        for (int i = 2; i < line.Count; i++)
            if (line.Enum(i, $"condition {i - 1}", out eSmartSystemConditions condition))
                smartSystemPriotities.Add(condition);
    }

    static bool Seconds(TableRow line, out float seconds) =>
        line.Float(0, "seconds", out seconds) && (seconds > 0 || line.Fail("seconds", "must be above 0"));
}
