namespace Clankdown.Tools;

/// <summary>
/// The schema of all tables: for each column, which values it may have. A column whose name begins with # is a comment, and need not be listed.
/// </summary>
sealed class TableForms(DesignTables tables)
{
    /// <summary>Checks a field, and reports a mistake in it.</summary>
    public delegate bool Kind(Row row, string field);

    const string None = "None", Everybody = "all", Anything = "any";
    const string SpecialLevels = "special_1_level special_2_level special_3_level";

    /// <summary>The tables below content/tables.</summary>
    public Dictionary<string, (Kind Kind, string Columns)[]> Design => new()
    {
        ["achievements"] =
        [
            (Whole, "reward_1 reward_2 reward_3"), (Word<ACHIEVEMENTS>, "name"), (Word<eRewardTypes>, "currency"),
            (Like("not a target (write 3, 3;0.25, 3;PassiveSkill_4 or 1;razor$ronin)", IsTarget), "level_1 level_2 level_3"),
        ],
        ["balance"] = [(Some, "name"), (Number, "value")],
        ["buffs"] = [(Word<eBuffs>, "buff"), (Number, "fraction seconds"), (Colour, "colour")],
        ["bundles"] = [(Word<ePackCardID>, "pack"), (Word<eProductCategory>, "category"), (Some, "item"), (Whole, "quantity")],
        ["challenge_categories"] =
        [
            (Word<eCategoryUnlockCondition>, "unlock"), (Some, "key"),
            (Like("neither a grade nor a works and its ladder (5_0)", IsUnlocked), "value"), (Like("not a list of robots separated by _", Each('_', IsRobot)), "mega"),
        ],
        ["challenge_fights"] =
        [
            (In("challenges", "key"), "challenge"), (Word<eGameModifiers>, "modifier"), (Number, "param"), (Word<eArena>, "arena"),
            (Whole, "fight max_xp coins level digi_1 gold_3"), (Whole, SpecialLevels), (Whole, "health_1 health_2 health_3 power_1 power_2 power_3"),
            (Word<eRewardConditions>, "condition_2 condition_3"), (Word<eRewardTypes>, "reward_2"), (Paid, "reward_value_2"),
            (Like("neither NA, a number nor a special (SP1, SP1-2)", IsFigure), "condition_value_2 condition_value_3"),
            (Robots, "robots"), (Word<eRobotRanks>, "rank"), (RivalCards, "cards"),
        ],
        ["challenges"] =
        [
            (In("challenge_categories", "key"), "category"),
            (Word<ChEntryConditionRequired>, "condition"), (Word<eRobotCardName>, "robot"), (Word<eRobotRanks>, "rank"), (Word<eRobotCardTypes>, "card_type"),
            (Whole, "group level xp_2_from xp_3_from xp_4_from"), (Number, "xp_1 xp_2 xp_3 xp_4"), (Some, "key"),
        ],
        ["clip_events"] =
        [
            (Some, "who event"), (Word<eCharacterState>, "state"), (Free, "parameter"),
            (Like("not a frame (write 12, hit-1, blow2+4 or touch1)", ClipEventFiles.IsFrame), "frame"),
        ],
        ["daily_rewards"] = [(Whole, "day"), (Word<eRewardTypes>, "type"), (Paid, "value"), .. Drawn],
        ["fight_rewards"] =
        [
            (Word<eFightRewardID>, "reward"), (Word<eTiers>, "tier"), (Maybe(Word<eLadders>), "ladder"), (Maybe(Word<eFightNumber>), "fight"),
            (Word<eRewardTypes>, "type"), (Paid, "value"), .. Drawn,
        ],
        ["fights"] =
        [
            (Word<eTiers>, "tier"), (Word<eLadders>, "ladder"), (Word<eFightNumber>, "fight"),
            (Robots, "robots"), (Word<eRobotRanks>, "rank"), (RivalCards, "cards"),
            (Whole, "level health power max_xp coins"), (Whole, SpecialLevels),
        ],
        ["input_tree"] = [(Some, "path"), (Word<SwipeDirection>, "swipe"), (Word<eCharacterState>, "action"), (Number, "time_upper")],
        ["ladders"] =
        [
            (Word<eTiers>, "tier"), (Word<eLadders>, "ladder"), (UpTo(RobotBattery.m_maxBatteryLevel), "energy_cost"), (Whole, "bonus_coins"), (Word<eArena>, "arena"),
            (Word<eGameModifiers>, "modifier_1 modifier_2 modifier_3"), (Number, "param_1 param_2 param_3"),
        ],
        ["mind_choices"] =
        [
            (In("minds", "mind"), "mind"), (Word<Situation>, "when"), (Choice, "choice"), (Whole, "hard"), (Maybe(Whole), "easy"),
        ],
        ["minds"] =
        [
            (Among("mind of the game", [FightTerms.MindOfFirst, .. tables["tiers"].Select(tier => tier["tier"])]), "mind"),
            (Number, "idle_min idle_max"), (Whole, "special_percent break_off_percent patience"),
        ],
        ["packs"] =
        [
            (Word<ePackCardID>, "pack"), (Among("set", "Rare", "Medium", "Common"), "set"),
            (Whole, "chance_gold chance_digi count_1 count_2 count_3"), (In("pack_lists", "list"), "list_1 list_2 list_3"),
        ],
        ["pack_lists"] = [(Some, "list item"), (Word<eProductCategory>, "category"), (Whole, "quantity weight")],
        ["prices"] =
        [
            (Among("category of the shop", [.. ShopFiles.Names.Keys]), "category"), (Word<ePurchaseType>, "purchase"),
            (Whole, "quantity gold digi sell"), (UpTo(100), "discount_gold discount_digi"), (Answer, "on_sale"), (Some, "item product term_or_sprite"),
        ],
        ["qte"] =
        [
            (Some, "key"), (Word<SwipeDirection>, "code"), (Number, "life step"), (Word<eCharacterState>, "success"), (Among("curve", "Swipe", "Tap"), "curve"),
        ],
        ["quests"] =
        [
            (Whole, "section set quest amount skip"), (Word<QuestTarget.ToDo>, "deed"), (Free, "what card"), (Maybe(Whole), "number wins"),
            (Maybe(Like("neither a robot, a grade nor a condition (QuestTarget.cs)", Each(':', IsAsked))), "robot rival"),
            (Word<eRewardTypes>, "reward"), (Word<ePurchaseType>, "currency"), (Some, "text"),
        ],
        ["roster"] =
        [
            (Robot, "id"), (Grade, "grade"), (Word<RobotHitReachType>, "reach"),
            (In("styles", "style"), "style"),
            (Whole, "max_level"), (Positive, "health power height_m capsule_inner capsule_outer"), (Some, "display source"),
            (Among("family with colours", [.. Enum.GetNames<eRobotSoundType>().Where(HasColours)]), "family"),
            (Maybe(Among("reason not to sell a robot", "secret", "gift")), "unsold"),
        ],
        ["scoreboards"] = [(Some, "board")],
        ["skills"] =
        [
            (Word<ePassiveSkills>, "id"), (Word<PassiveSkills.AttributeTrigger>, "when"), (Word<PassiveSkills.Attribute>, "changes"),
            (Word<PassiveSkills.Period>, "lasts"),
            (Number, "by seconds"), (Maybe(Number), "below"), (Robots, "robots"),
        ],
        ["special_unlocks"] = [(Whole, "special level gold digi"), (Grade, "grade")],
        ["specials"] = [(Whole, "special level bronze silver gold"), (Number, "damage")],
        ["styles"] =
        [
            (Some, "style"), (Word<eCharacterState>, "state next reaction"),
            (Whole, "clip_frames hit_frame ready_frame lock_frames reaction_adv block_adv"), (Maybe(Positive), "speed"),
            (Number, "hit_dist slide push_back block_push_back clip_step"),
        ],
        ["support_cards"] = [(Word<eSupportCardID>, "card"), (Word<eSupportCardType>, "type"), (Number, "fraction"), (Some, "robots")],
        ["tiers"] =
        [
            (Word<eTiers>, "tier"), (Whole, "equalize_1 equalize_2 equalize_3 xp_2_from xp_3_from xp_4_from"), (Number, "xp_1 xp_2 xp_3 xp_4"),
            (Like("not a foreman (QuestGiver.cs lists them)", name => QuestGiver.GroundOf(name) != ""), "portrait"),
        ],
    };

    /// <summary>The tables in other folders.</summary>
    public Dictionary<string, (Kind Kind, string Columns)[]> Others => new()
    {
        ["clips/portraits"] = [(Robot, "robot"), (Number, "turn tilt zoom right up"), (Maybe(Numbers), "face")],
        ["portraits/faces"] = [(Robot, "robot"), (Like("not a share of the picture (write 0.5)", IsShare), "x y height")],
        ["services/game_variables"] =
        [
            (Some, "name value"), (Among("kind of variable", "answer", "number", "numbers", "works", "products"), "kind"), (Free, "why"),
        ],
        ["services/seasons"] = [(Some, "name"), (Number, "value"), (Like("not a day of the year (write 12-24)", IsDay), "first last"), (Free, "why")],
        ["services/visitors"] = [(Robot, "robot")],
        ["sounds/groups"] = [(Some, "group"), (Among("bus", "GameSFX", "InGameSFX"), "bus"), (Whole, "voices"), (Number, "heat hushes")],
    };

    /// <summary>The columns that say from which cards a reward is drawn.</summary>
    static (Kind, string)[] Drawn =>
    [
        (Maybe(Like("neither all, owned, unowned nor robots", word => word is Everybody or "owned" or "unowned" || Each(':', IsRobot)(word))), "among"),
        (Maybe(Like("neither any nor a grade", word => word == Anything || NameCheck.Is<eRobotCardTypes>(word))), "grade"),
        (Maybe(Word<eSupportCardType>), "kind"),
    ];

    /// <summary>Any value: it depends on other fields, or does not matter.</summary>
    static bool Free(Row row, string field) => true;

    /// <summary>An amount or a card, depending on the column "type" or "reward_2".</summary>
    static bool Paid(Row row, string field)
    {
        string typeField = field == "value" ? "type" : field.Replace("_value", "");
        return NameCheck.CheckReward(row, field, row[typeField], row[field]);
    }

    static bool Some(Row row, string field) => row.Text(field, out _);

    static bool Whole(Row row, string field) => row.Int(field, out int number) && (number >= 0 || row.Wrong(field, row[field], "is below 0"));

    static Kind UpTo(int most) => (row, field) => Whole(row, field) && (row.Int(field, out int number) && number <= most || row.Wrong(field, row[field], $"is above {most}"));

    static bool Number(Row row, string field) => row.Float(field, out _);

    static bool Positive(Row row, string field) => row.Float(field, out float number) && (number > 0 || row.Wrong(field, row[field], "is not above 0"));

    static bool Answer(Row row, string field) => row[field].ToUpperInvariant() is "YES" or "NO" || row.Wrong(field, row[field], "is neither YES nor NO");

    static bool Word<T>(Row row, string field) where T : struct, Enum
    {
        if (!row.Enum(field, out T word))
            return false;
        bool isOlder = typeof(T).GetField($"{word}")?.IsDefined(typeof(OlderAttribute), inherit: false) == true;
        return !isOlder || row.Wrong(field, row[field], "is only for tables of other games");
    }

    static bool Robot(Row row, string field) =>
        row.Enum(field, out eRobotCardName robot) && (robot != eRobotCardName.none || row.Wrong(field, row[field], "is not a robot"));

    static bool Robots(Row row, string field)
    {
        string? wrong = row[field].Split(':').FirstOrDefault(name => !IsRobot(name));
        if (wrong == null)
            return true;
        string? meant = Spelling.Nearest(wrong, Enum.GetNames<eRobotCardName>());
        return row.Wrong(field, wrong, meant == null ? "is not a robot" : $"is not a robot (write {meant})");
    }

    static bool Grade(Row row, string field) => row[field] is "bronze" or "silver" or "gold" || row.Wrong(field, row[field], "is none of bronze, silver, gold");

    static bool Colour(Row row, string field) =>
        row[field] is ['#', ..] && Rgb.TryRead(row[field], out _) || row.Wrong(field, row[field], "is not a colour (write #RRGGBB)");

    /// <summary>What a rival can choose in a situation.</summary>
    static bool Choice(Row row, string field) => Among("choice here", row["when"] switch
    {
        "MayCoverUp" => ["Shield", "Guard", "Special", "Nothing"],
        "LightCombo" or "HeavyCombo" or "CounterCombo" => ["LP1", "LP2", "LP3", "LP4", "HP1", "HP2", "HP3"],
        _ => ["LightCombo", "HeavyCombo", "Shield", "Guard", "Wait"],
    })(row, field);

    static bool RivalCards(Row row, string field) =>
        Each(':', text => text == None || NameCheck.Is<eOpponentSupportCard>(text))(row[field]) || row.Wrong(field, row[field], "are not cards of a rival");

    static bool Numbers(Row row, string field) =>
        Each(' ', IsNumber)(row[field]) || row.Wrong(field, row[field], "are not numbers separated by spaces");

    /// <summary>A name from a column of another table. Accepts anything if that table has mistakes itself.</summary>
    Kind In(string table, string column)
    {
        HashSet<string> names = [.. tables[table].Select(row => row[column])];
        bool isWhole = tables.Open(table).Mistakes.Count == 0;
        string mistake = $"is not in the column {column} of {tables.Open(table).Name}";
        return (row, field) => !isWhole || names.Contains(row[field]) || row.Wrong(field, row[field], mistake);
    }

    static Kind Among(string what, params IReadOnlyList<string> words) =>
        (row, field) => words.Contains(row[field]) || row.Wrong(field, row[field], $"is not a {what}: {string.Join(", ", words)}");

    static Kind Like(string mistake, Func<string, bool> isGood) => (row, field) => isGood(row[field]) || row.Wrong(field, row[field], $"is {mistake}");

    /// <summary>The field may be empty.</summary>
    static Kind Maybe(Kind kind) => (row, field) => row[field] == "" || kind(row, field);

    static Func<string, bool> Each(char between, Func<string, bool> isGood) => text => text.Split(between).All(isGood);

    static bool IsNumber(string text) => Numeral.TryRead(text, out _);
    static bool IsShare(string text) => Numeral.TryRead(text, out float share) && share is > 0 and < 1;
    static bool HasColours(string family) => Art.EffectBook.Families.Contains(Art.Roster.WordOf(family));

    static bool IsRobot(string text) => NameCheck.Is<eRobotCardName>(text);

    static bool IsAsked(string text) => IsRobot(text) || NameCheck.Is<eRobotCardTypes>(text) || NameCheck.Is<QuestTarget.Properties>(text);

    static bool IsDay(string text) => DateTime.TryParseExact(text, "MM-dd", null, System.Globalization.DateTimeStyles.None, out _);


    static bool IsUnlocked(string text) => NameCheck.Is<eRobotCardTypes>(text) || Each('_', IsNumber)(text);

    static bool IsFigure(string text) => text == "NA" || IsNumber(text) || text.Split('-') is ["SP1" or "SP2" or "SP3", .. var times] && times.All(IsNumber);

    /// <summary>The target of an achievement's level: how often, and further conditions.</summary>
    static bool IsTarget(string text)
    {
        string[] words = text.Split(';');
        return int.TryParse(words[0], out _) && words.Skip(1).All(IsCondition);

        static bool IsCondition(string word) => IsNumber(word) || NameCheck.Is<ePassiveSkills>(word) || Each('$', IsRobot)(word);
    }
}
