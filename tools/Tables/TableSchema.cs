namespace Clankdown.Tools;

/// <summary>
/// The schema of all tables: for each column, which values it may have. A column whose name begins with # is a comment, and need not be listed.
/// </summary>
sealed class TableSchema(DesignTables tables)
{
    /// <summary>Checks a field, and reports a mistake in it.</summary>
    public delegate bool ColumnType(Row row, string field);

    const string None = "None", AllRobots = "all", AnyGrade = "any";
    const string SpecialLevels = "special_1_level special_2_level special_3_level";

    /// <summary>The tables below content/tables.</summary>
    public Dictionary<string, (ColumnType Type, string Columns)[]> Design => new()
    {
        ["achievements"] =
        [
            (WholeNumber, "reward_1 reward_2 reward_3"), (NameOf<ACHIEVEMENTS>, "name"), (NameOf<eRewardTypes>, "currency"),
            (Matching(IsTarget, "not a target (write 3, 3;0.25, 3;PassiveSkill_4 or 1;razor$ronin)"), "level_1 level_2 level_3"),
        ],
        ["balance"] = [(NotEmpty, "name"), (Number, "value")],
        ["buffs"] = [(NameOf<eBuffs>, "buff"), (Number, "fraction seconds"), (Colour, "colour")],
        ["bundles"] = [(NameOf<ePackCardID>, "pack"), (NameOf<eProductCategory>, "category"), (NotEmpty, "item"), (WholeNumber, "quantity")],
        ["challenge_categories"] =
        [
            (NameOf<eCategoryUnlockCondition>, "unlock"), (NotEmpty, "key"),
            (Matching(IsUnlocked, "neither a grade nor a works and its ladder (5_0)"), "value"), (Robots, "mega"),
        ],
        ["challenge_fights"] =
        [
            (NameIn("challenges", "key"), "challenge"), (Rules, "rules"), (NameOf<eArena>, "arena"),
            (WholeNumber, "fight max_xp coins level digi_1 gold_3"), (WholeNumber, SpecialLevels), (WholeNumber, "health_1 health_2 health_3 power_1 power_2 power_3"),
            (NameOf<eRewardConditions>, "condition_2 condition_3"), (NameOf<eRewardTypes>, "reward_2"), (Reward, "reward_value_2"),
            (Matching(IsFigure, "neither NA, a number nor a special (SP1, SP1-2)"), "condition_value_2 condition_value_3"),
            (Robots, "robots"), (NameOf<eRobotRanks>, "rank"), (RivalCards, "cards"),
        ],
        ["challenges"] =
        [
            (NameIn("challenge_categories", "key"), "category"),
            (NameOf<ChEntryConditionRequired>, "condition"), (NameOf<eRobotCardName>, "robot"), (NameOf<eRobotRanks>, "rank"), (NameOf<eRobotCardTypes>, "card_type"),
            (WholeNumber, "group level xp_2_from xp_3_from xp_4_from"), (Number, "xp_1 xp_2 xp_3 xp_4"), (NotEmpty, "key"),
        ],
        ["clip_events"] =
        [
            (NotEmpty, "who frame event"), (NameOf<eCharacterState>, "state"), (Anything, "parameter"),
        ],
        ["daily_rewards"] = [(WholeNumber, "day"), (NameOf<eRewardTypes>, "type"), (Reward, "value"), .. Drawn],
        ["fight_rewards"] =
        [
            (NameOf<eFightRewardID>, "reward"), (NameOf<eTiers>, "tier"), (Optional(NameOf<eLadders>), "ladder"), (Optional(NameOf<eFightNumber>), "fight"),
            (NameOf<eRewardTypes>, "type"), (Reward, "value"), .. Drawn,
        ],
        ["fights"] =
        [
            (NameOf<eTiers>, "tier"), (NameOf<eLadders>, "ladder"), (NameOf<eFightNumber>, "fight"),
            (Robots, "robots"), (NameOf<eRobotRanks>, "rank"), (RivalCards, "cards"),
            (WholeNumber, "level health power max_xp coins"), (WholeNumber, SpecialLevels),
        ],
        ["input_tree"] = [(NotEmpty, "path"), (NameOf<SwipeDirection>, "swipe"), (NameOf<eCharacterState>, "action"), (Number, "time_upper")],
        ["ladders"] =
        [
            (NameOf<eTiers>, "tier"), (NameOf<eLadders>, "ladder"), (UpTo(RobotBattery.m_maxBatteryLevel), "energy_cost"), (WholeNumber, "bonus_coins"), (NameOf<eArena>, "arena"),
            (Rules, "rules"), (Optional(NameIn("minds", "mind")), "mind"),
        ],
        ["minds"] =
        [
            (OneOf("mind of the game", [FightTerms.MindOfFirst, .. tables["tiers"].Select(tier => tier["tier"])]), "mind"),
            (Number, "idle_min idle_max"), (UpTo(100), "cover_hard cover_easy guard strike_back break_off special heavy"),
            (UpTo(4), "light_min light_max"), (UpTo(3), "heavy_min heavy_max"), (WholeNumber, "patience"),
        ],
        ["packs"] =
        [
            (NameOf<ePackCardID>, "pack"), (OneOf("set", "RARE", "MEDIUM", "COMMON"), "set"),
            (WholeNumber, "chance_gold chance_digi count_1 count_2 count_3"), (NameIn("pack_lists", "list"), "list_1 list_2 list_3"),
        ],
        ["pack_lists"] = [(NotEmpty, "list item"), (NameOf<eProductCategory>, "category"), (WholeNumber, "quantity weight")],
        ["prices"] =
        [
            (NameOf<eProductCategory>, "category"), (WholeNumber, "quantity gold digi sell"),
            (UpTo(100), "discount_gold discount_digi"), (YesOrNo, "on_sale"), (NotEmpty, "item product term_or_sprite"),
        ],
        ["qte"] = [(NotEmpty, "key"), (NameOf<SwipeDirection>, "code"), (Number, "step"), (NameOf<eCharacterState>, "success")],
        ["quests"] =
        [
            (WholeNumber, "section set quest number amount skip"), (NameOf<QuestTarget.ToDo>, "deed"), (Anything, "what card"), (Optional(WholeNumber), "wins"),
            (Optional(Matching(Each(':', IsAsked), "neither a robot, a grade nor a condition (QuestTarget.cs)")), "robot rival"),
            (NameOf<eRewardTypes>, "reward"), (NameOf<ePurchaseType>, "currency"), (NotEmpty, "text"),
        ],
        ["roster"] =
        [
            (Robot, "id"), (Grade, "grade"), (NameOf<RobotHitReachType>, "reach"),
            (NameIn("styles", "style"), "style"),
            (WholeNumber, "max_level"), (Positive, "health power height_m capsule_inner capsule_outer"), (Optional(Number), "node_height fall_height"), (NotEmpty, "display"),
            (OneOf("family with colours", [.. Enum.GetNames<eRobotSoundType>().Where(HasColours)]), "family"),
            (Optional(OneOf("reason not to sell a robot", "secret", "gift")), "unsold"),
        ],
        ["scoreboards"] = [(NotEmpty, "board")],
        ["seasons"] = [(NotEmpty, "season"), (Matching(IsDay, "not a day of the year (write 12-24)"), "first last")],
        ["skills"] =
        [
            (NameOf<ePassiveSkills>, "id"), (NameOf<PassiveSkills.AttributeTrigger>, "when"),
            (NameOf<PassiveSkills.SkillTarget>, "whom"), (NameOf<PassiveSkills.Attribute>, "changes"), (NameOf<PassiveSkills.Period>, "lasts"),
            (Number, "by seconds"), (Optional(Number), "below"), (Robots, "robots"),
        ],
        ["special_unlocks"] = [(WholeNumber, "special level gold digi"), (Grade, "grade")],
        ["specials"] = [(WholeNumber, "special level bronze silver gold"), (Number, "damage")],
        ["styles"] =
        [
            (NotEmpty, "style"), (NameOf<eCharacterState>, "state next reaction"),
            (WholeNumber, "clip_frames hit_frame ready_frame lock_frames reaction_adv block_adv"), (Optional(Positive), "speed"),
            (Number, "hit_dist slide push_back block_push_back clip_step"),
        ],
        ["support_cards"] = [(NameOf<eSupportCardID>, "card"), (NameOf<eSupportCardType>, "type"), (Number, "fraction"), (Unless(AllRobots, Robots), "robots")],
        ["tiers"] =
        [
            (NameOf<eTiers>, "tier"), (WholeNumber, "equalize_1 equalize_2 equalize_3 xp_2_from xp_3_from xp_4_from"), (Number, "xp_1 xp_2 xp_3 xp_4"),
            (NotEmpty, "portrait"),
        ],
    };

    /// <summary>The tables in other folders.</summary>
    public Dictionary<string, (ColumnType Type, string Columns)[]> Others => new()
    {
        ["clips/portraits"] = [(Robot, "robot"), (Number, "turn tilt zoom right up"), (Optional(Numbers), "face")],
        ["portraits/faces"] = [(Robot, "robot"), (Matching(IsShare, "not a share of the picture (write 0.5)"), "x y height")],
        ["services/visitors"] = [(Robot, "robot")],
        ["sounds/groups"] = [(NotEmpty, "group"), (OneOf("bus", "GameSFX", "InGameSFX"), "bus"), (WholeNumber, "voices"), (Number, "heat hushes")],
    };

    /// <summary>The columns that say from which cards a reward is drawn.</summary>
    static (ColumnType, string)[] Drawn =>
    [
        (Optional(Matching(word => word is AllRobots or "owned" or "unowned" || Each(':', IsRobot)(word), "neither all, owned, unowned nor robots")), "among"),
        (Optional(Matching(word => word == AnyGrade || NameCheck.Is<eRobotCardTypes>(word), "neither any nor a grade")), "grade"),
        (Optional(NameOf<eSupportCardType>), "kind"),
    ];

    /// <summary>Any value: it depends on other fields, or does not matter.</summary>
    static bool Anything(Row row, string field) => true;

    /// <summary>An amount or a card, depending on the column "type" or "reward_2".</summary>
    static bool Reward(Row row, string field)
    {
        string typeField = field == "value" ? "type" : field.Replace("_value", "");
        return NameCheck.CheckReward(row, field, row[typeField], row[field]);
    }

    static bool NotEmpty(Row row, string field) => row.Text(field, out _);

    static bool WholeNumber(Row row, string field) => row.Int(field, out int number) && (number >= 0 || row.Wrong(field, row[field], "is below 0"));

    static ColumnType UpTo(int most) => (row, field) => WholeNumber(row, field) && (row.Int(field, out int number) && number <= most || row.Wrong(field, row[field], $"is above {most}"));

    static bool Number(Row row, string field) => row.Float(field, out _);

    static bool Positive(Row row, string field) => row.Float(field, out float number) && (number > 0 || row.Wrong(field, row[field], "is not above 0"));

    static bool YesOrNo(Row row, string field) => row[field].ToUpperInvariant() is "YES" or "NO" || row.Wrong(field, row[field], "is neither YES nor NO");

    static bool NameOf<T>(Row row, string field) where T : struct, Enum => row.Enum(field, out T _);

    static bool Robot(Row row, string field) =>
        row.Enum(field, out eRobotCardName robot) && (robot != eRobotCardName.none || row.Wrong(field, row[field], "is not a robot"));

    static bool Robots(Row row, string field) => row.Enums(field, out List<eRobotCardName> robots)
        && (!robots.Contains(eRobotCardName.none) || row.Wrong(field, $"{eRobotCardName.none}", "is not a robot"));

    static bool Grade(Row row, string field) => row[field] is "bronze" or "silver" or "gold" || row.Wrong(field, row[field], "is none of bronze, silver, gold");

    static bool Colour(Row row, string field) =>
        row[field] is ['#', ..] && Rgb.TryRead(row[field], out _) || row.Wrong(field, row[field], "is not a colour (write #RRGGBB)");

    /// <summary>What a rival can choose in a situation.</summary>
    static bool RivalCards(Row row, string field) =>
        Each(':', text => text == None || NameCheck.Is<eOpponentSupportCard>(text))(row[field]) || row.Wrong(field, row[field], "are not cards of a rival");

    static bool Rules(Row row, string field) => SpecialRules.TryRead(row, field, out _);

    static bool Numbers(Row row, string field) =>
        Each(' ', IsNumber)(row[field]) || row.Wrong(field, row[field], "are not numbers separated by spaces");

    /// <summary>A name from a column of another table. Accepts anything if that table has mistakes itself.</summary>
    ColumnType NameIn(string table, string column)
    {
        HashSet<string> names = [.. tables[table].Select(row => row[column])];
        bool isWhole = tables.Open(table).Mistakes.Count == 0;
        string mistake = $"is not in the column {column} of {tables.Open(table).Name}";
        return (row, field) => !isWhole || names.Contains(row[field]) || row.Wrong(field, row[field], mistake);
    }

    static ColumnType OneOf(string what, params IReadOnlyList<string> words) =>
        (row, field) => words.Contains(row[field]) || row.Wrong(field, row[field], $"is not a {what}: {string.Join(", ", words)}");

    /// <param name="mistake">What any other value is.</param>
    static ColumnType Matching(Func<string, bool> isGood, string mistake) => (row, field) => isGood(row[field]) || row.Wrong(field, row[field], $"is {mistake}");

    /// <summary>The field may be empty.</summary>
    static ColumnType Optional(ColumnType type) => Unless("", type);

    /// <summary>The field may also have this word.</summary>
    static ColumnType Unless(string word, ColumnType type) => (row, field) => row[field] == word || type(row, field);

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
