namespace Clankdown.Tools;

/// <summary>The format of the rows in balance.csv: they are finished lines of data files, and each section has its own.</summary>
static class BalanceForms
{
    const string Row = "row", Section = "section", Filled = "gacha_system/PreDefinePackData.txt";

    static readonly string[] Grades = ["bronze", "silver", "gold"], Ranks = [.. Enum.GetNames<eRobotRanks>().Where(rank => rank == "Normal" || rank.StartsWith("Elite", StringComparison.Ordinal))];

    static readonly string[] Blows = [.. Enumerable.Range((int)eCharacterState.LP1, eCharacterState.HP3 - eCharacterState.LP1 + 1).Select(blow => $"{(eCharacterState)blow}")];

    /// <param name="Names">The first words of its rows, each once; null: they have no names.</param>
    /// <param name="Words">How many there are behind the name.</param>
    /// <param name="IsWord">Whether such a word can be used.</param>
    sealed record Form(string[]? Names, int Words, Func<string, bool> IsWord);

    static readonly Dictionary<string, Form[]> Sections = new()
    {
        ["_SP_DATA_START"] =
        [
            Named(["SP_1", "SP_2", "SP_3"], 10), Named(["maxDamageMulFac"], 1),
            Named([.. from special in Enumerable.Range(1, 3) from grade in Grades select $"SP_{special}_UNLOCK_LEVEL_{grade.ToUpperInvariant()}"], 1),
        ],
        ["_SPP_DATA_START"] = [Plain(3)],
        ["_LEVEL_UP_DAMAGE_INCR_DATA_START"] = [Named(Ranks, Grades.Length)],
        ["_PROMO_DAMAGE_INCR_DATA_START"] = [Named(Ranks, Grades.Length)],
        ["_ACTION_DAMAGE_DATA_START"] = [Named([.. Blows, "blockMulFac"], 1)],
        ["_GAME_LOSE_XP_DATA_START"] = [Plain(1)],
        ["_GAME_LOSE_COINS_DATA_START"] = [Plain(1)],
        ["_LEVEL_UP_WRT_XP_DATA_START"] = [Plain(2)],
        ["_SAFE_DISTANCE_DATA_START"] = [Plain(1)],
        ["_SPP_PER_SEC_DATA_START"] = [Plain(1)],
        ["_HEALTH_PER_SEC_DATA_START"] = [Plain(1)],
        ["_SMART_SYSTEM_DATA_START"] = [new(null, 8, word => IsNumber(word) || NameCheck.Is<eSmartSystemConditions>(word))],
        ["_SETTINGS_DATA_START"] = [Plain(3)],
        ["_BATTERY_FILLING_TIME_DATA_START"] = [Plain(1)],
        ["_PUSH_DATA_START"] = [Plain(1)],
        ["_HANDICAP_DATA_START"] = [new(["win", "defeat", "toughest", "weakest"], 1, word => int.TryParse(word, out int percent) && percent is > 0 and < 100)],
        ["purchasedata"] = [Named(["MaxLevels"], 1)],
        ["gacha_system/gacha_packs.txt groups per set"] = [Plain(1)],
        ["gacha_system/gacha_packs.txt cut by owned copies 1 2 3 4+"] = [Plain(4)],
        [Filled] = [new([], 0, IsThing)],
        ["AITagging/tagging_params.txt"] = [Named(["TANK", "DPS", "NIGHT_WATCHMAN", "NORMAL"], 4)],
    };

    static BalanceForms()
    {
        foreach (string grade in Grades)
            for (int special = 1; special <= 3; special++)
            {
                Sections[$"robot file SP{special}_upgradeCost {grade}"] = [new(null, 11, word => word.Split('-').All(IsNumber))];
                if (special > 1)
                    Sections[$"purchasedata SP_{special}_{grade.ToUpperInvariant()}_UNLOCK"] = [Named(["GOLD_POINTS", "DIGI_POINTS"], 30)];
            }
    }

    public static bool Fits(Row row, string field)
    {
        if (!Sections.TryGetValue(row[Section], out Form[]? forms))
            return row.Wrong(Section, row[Section], "is nothing that the game reads");

        string[] words = row[field].Split(',');
        Form? form = forms.FirstOrDefault(form => form.Names is null or [] || form.Names.Contains(words[0]));
        if (form == null)
            return row.Wrong(field, row[field], $"does not begin with one of {string.Join(", ", forms.SelectMany(form => form.Names!))}");

        string[] rest = form.Names == null ? words : words[1..];
        if (form.Words > 0 && rest.Length != form.Words)
            return row.Wrong(field, row[field], $"has {rest.Length} values in place of {form.Words}");

        return rest.FirstOrDefault(word => !form.IsWord(word)) is not { } wrong || row.Wrong(field, row[field], $"\"{wrong}\" cannot stand here");
    }

    /// <summary>Whether each row that the game needs exists exactly once.</summary>
    public static void FindLost(DesignTables tables)
    {
        foreach (Row twice in tables["balance"].GroupBy(row => (row[Section], row[Row])).SelectMany(rows => rows.Skip(1)))
            twice.Wrong(Row, twice[Row], "stands there twice");
        ILookup<string, Row> sections = tables["balance"].ToLookup(row => row[Section]);
        foreach (var (section, forms) in Sections)
            if (!sections.Contains(section))
                tables["balance"][^1].Wrong(Section, tables["balance"][^1][Section], $"is the last one, and \"{section}\" stands nowhere");
            else
                foreach (string name in forms.SelectMany(form => form.Names ?? []))
                    if (sections[section].Count(row => row[Row].Split(',')[0] == name) is not 1 and var count)
                        sections[section].Last().Wrong(Row, sections[section].Last()[Row], $"ends a section in which {name} stands {count} times in place of once");
    }

    /// <summary>What lies in a crate is drawn by packs.csv, or written down here.</summary>
    public static void FindEmpty(DesignTables tables)
    {
        HashSet<string> full = [.. tables["packs"].Select(row => row["pack"]), .. tables["balance"].Where(row => row[Section] == Filled).Select(row => row[Row].Split(',')[0])];
        foreach (Row crate in tables["prices"].Where(row => row["category"] == nameof(eProductCategory.PACK_DATA) && !full.Contains(row["item"])))
            crate.Wrong("item", crate["item"], $"is empty: it stands neither in packs.csv nor in balance.csv, section {Filled}");
    }

    static Form Named(string[] names, int words) => new(names, words, IsNumber);

    static Form Plain(int words) => new(null, words, IsNumber);

    static bool IsNumber(string word) => Numeral.TryRead(word, out _);

    /// <summary>Categories, their items and how many: NameCheck checks whether they belong together.</summary>
    static bool IsThing(string word) => IsNumber(word) || NameCheck.Is<eProductCategory>(word) || NameCheck.IsItem(word);
}
