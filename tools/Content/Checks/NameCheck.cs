namespace Clankdown.Tools;

/// <summary>Checks that the names in a table exist, in an enum or in another table.</summary>
static class NameCheck
{
    public const string None = "None";

    /// <summary>The enum that contains the items of a category. Categories that are not listed have none.</summary>
    static readonly Dictionary<string, Type> Things = new()
    {
        [nameof(eProductCategory.ROBOT_CARD)] = typeof(eRobotCardName),
        [nameof(eProductCategory.SUPPORT_CARD)] = typeof(eSupportCardID),
        [nameof(eProductCategory.PACK_DATA)] = typeof(ePackCardID),
        [nameof(eProductCategory.SYNERGY_PACK)] = typeof(ePassiveSkills),
        [nameof(eProductCategory.FREE_GOLD)] = typeof(eFreeCoins),
        [nameof(eProductCategory.FREE_ENERGY)] = typeof(eFreeEnergy),
        [nameof(eProductCategory.BUFF)] = typeof(eBuffs),
    };

    static readonly Dictionary<string, Func<string, bool>> Rewards = new()
    {
        [nameof(eRewardTypes.RobotCard)] = name => name == None || Is<eRobotCardName>(name),
        [nameof(eRewardTypes.SupportCard)] = name => name == None || Is<eSupportCardID>(name),
        [nameof(eRewardTypes.Buff)] = Is<eBuffs>,
        [nameof(eRewardTypes.EnergyCard)] = IsAmount,
        [nameof(eRewardTypes.DigiPoint)] = IsAmount,
        [nameof(eRewardTypes.GoldPoint)] = IsAmount,
    };

    /// <summary>Columns with names from a column of another table. Some have several, with ":" between them.</summary>
    static readonly (string Table, string Columns, string Of, string Key)[] References =
    [
        ("roster", "style", "styles", "style"),
        ("fights", "robots", "roster", "id"),
        ("challenge_fights", "robots", "roster", "id"),
        ("challenge_fights", "challenge", "challenges", "key"),
        ("challenges", "category", "challenge_categories", "key"),
        ("challenge_categories", "mega", "roster", "id"),
        ("tiers", "tier", "minds", "mind"),
        ("skills", "robots", "roster", "id"),
    ];

    /// <summary>Checks that the tables repeat the names of robots and the texts of tasks as players read them.</summary>
    static void CheckDisplays()
    {
        DataFile english = Content.Load<DataFile>("texts/English")!;
        Dictionary<string, Row> texts = english.Rows.DistinctBy(text => text["key"]).ToDictionary(text => text["key"]);
        foreach (Row robot in Table.Rows("roster"))
            Compare(robot, $"{robot["id"]}_name", "display");
        foreach (Row quest in Table.Rows("quests"))
            Compare(quest, QuestCheck.TextsOfList(quest) + quest["quest"], "text");

        void Compare(Row row, string term, string column)
        {
            if (texts.TryGetValue(term, out Row? told) && told["text"] != row[column])
                row.Wrong(column, row[column], $"is not what players read: \"{told["text"]}\", {english.Name}:{told.Line}");
        }
    }

    /// <summary>Checks that everything has a row for which the code has a name.</summary>
    public static void FindMissing()
    {
        FindMissing<eRobotCardName>("roster", "id");
        FindMissing<eBuffs>("buffs", "buff");
        FindMissing<ACHIEVEMENTS>("achievements", "name");
        FindMissing<eTiers>("tiers", "tier");
    }

    public static void Find()
    {
        foreach (var (table, column, of, key) in References)
            CheckReference(Table.Rows(table), column, of, key);
        CheckReference(Content.Load<DataFile>("services/visitors")!.Rows, "robot", "roster", "id");
        CheckDisplays();
        foreach (Row row in Table.Rows("prices"))
            if (Things.TryGetValue(row["category"], out Type? list) && !ShopData.CardsOf(row["item"]).All(item => Is(list, item)))
                row.Wrong("item", row["item"], $"is not a valid {row["category"]}: it has no name in {list.Name}.cs");
        foreach (Row challenge in Table.Rows("challenges"))
            if (challenge["condition"] is nameof(ChEntryConditionRequired.ROBOT_REQUIRED) or nameof(ChEntryConditionRequired.COMBINATION_REQUIRED) && challenge["robot"] == "none")
                challenge.Wrong("robot", "none", $"has to be a robot for {challenge["condition"]}");
        CheckShop();
        CheckRewards();
        foreach (Row robot in Table.Rows("roster").Where(robot => !Art.EffectBook.Families.Contains(Art.Roster.WordOf(robot["family"]))))
            robot.Wrong("family", robot["family"], "has no colours for its effects");
    }

    /// <param name="of">Left out if it has mistakes itself, which may be the reason.</param>
    static void CheckReference(IReadOnlyList<Row> rows, string column, string of, string key)
    {
        DataFile table = Open(of);
        if (table.Mistakes.Count > 0)
            return;

        HashSet<string> names = [.. table.Rows.Select(row => row[key])];
        foreach (Row row in rows)
        {
            string[] asked = row[column].Split(':');
            foreach (string name in asked.Where(name => !names.Contains(name)))
                row.Wrong(column, name, $"is not in the column {key} of {table.Name}");
            if (asked.Distinct().Count() < asked.Length)
                row.Wrong(column, row[column], "has a name twice");
        }
    }

    /// <summary>Checks what rewards pay, and what has to be done for them.</summary>
    static void CheckRewards()
    {
        foreach (Row reward in (Row[])[.. Table.Rows("daily_rewards"), .. Table.Rows("fight_rewards"), .. Table.Rows("parcels"), .. Table.Rows("quests"), .. Table.Rows("bundles"), .. Table.Rows("pack_lists"), .. Table.Rows("news").Where(card => card["type"] != "")])
            CheckReward(reward, "value", reward["type"], reward["value"]);
        foreach (Row fight in Table.Rows("challenge_fights"))
        {
            CheckReward(fight, "digi_1", nameof(eRewardTypes.DigiPoint), fight["digi_1"]);
            CheckReward(fight, "reward_value_2", fight["reward_2"], fight["reward_value_2"]);
            CheckReward(fight, "gold_3", nameof(eRewardTypes.GoldPoint), fight["gold_3"]);
            foreach (string field in (string[])["condition_value_2", "condition_value_3"])
                if (fight[field] != "NA" && !fight[field].Split('-').All(part => part is "SP1" or "SP2" or "SP3" || Numeral.TryRead(part, out _)))
                    fight.Wrong(field, fight[field], "is neither NA, a number nor a special (SP1, SP1-2)");
        }
        foreach (Row achievement in Table.Rows("achievements"))
            foreach (string field in (string[])["level_1", "level_2", "level_3"])
                foreach (string name in achievement[field].Split(';', '$').Where(word => !Numeral.TryRead(word, out _)))
                    if (!Is<ePassiveSkills>(name) && !Is<eRobotCardName>(name))
                        achievement.Wrong(field, name, "is neither a number, a skill nor a robot");
    }

    static void FindMissing<T>(string name, string field) where T : struct, Enum
    {
        DataFile table = Open(name);
        if (table.Mistakes.Count > 0)
            return;                     // the row may be there, but unreadable

        var names = Enum.GetNames<T>().Where(name => Is<T>(name) && !name.StartsWith("Max", StringComparison.OrdinalIgnoreCase));
        foreach (string missing in names.Except(table.Rows.Select(row => row[field])))
            table.Rows[^1].Wrong(field, missing, $"has no row, but a name in {typeof(T).Name}.cs");
    }

    static DataFile Open(string table) => Content.Load<DataFile>($"tables/{table}")!;

    static void CheckShop()
    {
        foreach (var (table, field) in ((string, string)[])[("roster", "id"), ("buffs", "buff"), ("packs", "pack"), ("bundles", "pack")])
            foreach (Row thing in Table.Rows(table).Where(thing => ShopData.Find(thing[field]) == null && thing[field] != nameof(ePackCardID.GACHA_PACK_12)))   // only given for watching a reel
                thing.Wrong(field, thing[field], "has no price (prices.csv)");
        foreach (Row kind in Table.Rows("support_cards"))
            foreach (eSupportCardID card in SupportCardInfo.OfKind(kind["card"]).Where(card => ShopData.Find(card) == null))
                kind.Wrong("card", $"{card}", "has no price (prices.csv)");
        HashSet<string> full = [.. Table.Rows("packs").Concat(Table.Rows("bundles")).Select(row => row["pack"])];
        foreach (Row crate in Table.Rows("prices").Where(row => row["category"] == nameof(eProductCategory.PACK_DATA)))
            if (!full.Contains(crate["item"]))
                crate.Wrong("item", crate["item"], "is empty: it stands neither in packs.csv nor in bundles.csv");
    }

    /// <summary>Checks a reward. A card may be "None": then the game draws one.</summary>
    public static bool CheckReward(Row row, string field, string type, string value)
    {
        if (!Rewards.TryGetValue(type, out Func<string, bool>? isReward))
            return row.Wrong(field, type, "pays nothing here");
        return isReward(value) || row.Wrong(field, value, $"is not a valid {type}");
    }

    public static bool Is<T>(string name) where T : struct, Enum => Is(typeof(T), name);

    static bool Is(Type list, string name) => Enum.TryParse(list, name, out object? value) && $"{value}" == name && Convert.ToInt32(value) >= 0;

    static bool IsAmount(string text) => int.TryParse(text, out int amount) && amount > 0;
}
