namespace Clankdown.Tools;

/// <summary>
/// What the columns of the design tables hold. A column that stands nowhere here is free text; one that begins with # is a remark and changes nothing.
/// </summary>
static class TableForms
{
    /// <summary>Reads a field, and reports it if it cannot be used.</summary>
    public delegate bool Kind(Row row, string field);

    public static readonly Dictionary<string, (Kind Kind, string Columns)[]> All = new()
    {
        ["achievements"] = [(Whole, "reward_1 reward_2 reward_3"), (Word<ACHIEVEMENTS>, "name"), (Word<eRewardTypes>, "currency")],
        ["balance"] = [(Some, "section row")],
        ["buffs"] = [(Word<eBuffs>, "buff"), (Number, "fraction seconds"), (Colour, "colour")],
        ["challenge_categories"] = [(Word<eCategoryUnlockCondition>, "unlock"), (Whole, "groups"), (Some, "key")],
        ["challenge_fights"] =
        [
            (Word<eGameModifiers>, "modifier"), (Number, "param"), (Word<eArena>, "arena"), (Whole, "fight battery max_xp coins level"),
            (Word<eRewardConditions>, "condition_1 condition_2 condition_3"), (Word<eRewardTypes>, "reward_1 reward_2 reward_3"),
            (Robots, "robots"), (Word<eRobotRanks>, "rank"), (Some, "specials armour power cards"),
        ],
        ["challenges"] =
        [
            (Word<ChEntryConditionRequired>, "condition"), (Word<eRobotCardName>, "robot"), (Word<eRobotRanks>, "rank"), (Word<eRobotCardTypes>, "card_type"),
            (Whole, "group level"), (Some, "key category"),
        ],
        ["clip_events"] = [(Some, "who event"), (Word<eCharacterState>, "state"), (Frame, "frame")],
        ["daily_rewards"] = [(Whole, "day"), (Word<eRewardTypes>, "type"), (Some, "value")],
        ["fight_rewards"] =
        [
            (Word<eFightRewardID>, "reward"), (Word<eTiers>, "tier"), (Word<eLadders>, "ladder"), (Word<eFightNumber>, "fight"),
            (Word<eFightRewardCatagery>, "category"), (Word<eRewardTypes>, "type"), (Some, "value"),
        ],
        ["fights"] =
        [
            (Word<eTiers>, "tier"), (Word<eLadders>, "ladder"), (Word<eFightNumber>, "fight"),
            (Robots, "robots"), (Word<eRobotRanks>, "rank"), (Some, "specials cards"),
            (Whole, "level armour power max_xp coins"),
        ],
        ["input_tree"] = [(Some, "path"), (Word<SwipeDirection>, "swipe"), (Word<eCharacterState>, "action"),
            (Number, "time_lower time_upper time_push block_input"), (Answer, "high_priority")],
        ["ladders"] =
        [
            (Word<eTiers>, "tier"), (Word<eLadders>, "ladder"), (Whole, "energy_cost bonus_coins"), (Robot, "mini_boss"), (Word<eArena>, "arena"),
            (Word<eGameModifiers>, "modifier_1 modifier_2 modifier_3"), (Number, "param_1 param_2 param_3"),
        ],
        ["mind_choices"] = [(Some, "when #choices"), (Numbers, "losing winning")],
        ["minds"] = [(Some, "mind"), (Number, "decides_after"), (Whole, "greed"), (Numbers, "guards_for waits_for special_guard")],
        ["packs"] = [(Word<ePackCardID>, "pack"), (Word<GachaSystem.eGachaSet>, "set"),
            (Word<eProductCategory>, "category"), (Whole, "weight_gold weight_digi group count quantity weight")],
        ["prices"] =
        [
            (Word<eProductCategory>, "category"), (Word<ePurchaseType>, "purchase"),
            (Whole, "quantity gold digi sell index discount_gold discount_digi bonus"), (Answer, "on_sale"),
            (Some, "file item product term_or_sprite"),
        ],
        ["qte"] = [(Some, "key"), (Word<SwipeDirection>, "code"), (Number, "life step rate delay"), (Answer, "depletion"), (Word<eCharacterState>, "success")],
        ["quest_sets"] = [(Whole, "section set quests"), (Some, "speaker")],
        ["quests"] =
        [
            (Whole, "section set quest category amount skip"), (Some, "objective"), (Word<eRewardTypes>, "reward"), (Word<ePurchaseType>, "currency"),
        ],
        ["roster"] =
        [
            (Robot, "id"), (Grade, "grade"), (Word<eRobotSoundType>, "sound_enum"), (Word<RobotHitReachType>, "reach"),
            (Word<eRobotBehavior>, "behaviour"), (Word<AI_Type>, "ai_first ai_later"),
            (Whole, "max_level"), (Number, "base_armour base_power height_m capsule_inner capsule_height capsule_outer"), (Some, "display style source"),
        ],
        ["skills"] =
        [
            (Word<ePassiveSkills>, "id"), (Word<PassiveSkills.AppliedOn>, "whose"), (Word<PassiveSkills.AttributeTrigger>, "when"),
            (Word<PassiveSkills.Attribute>, "changes"), (Word<PassiveSkills.CalculateBasedOn>, "of"), (Word<PassiveSkills.Period>, "lasts"),
            (Number, "by seconds"), (Robots, "robots"),
        ],
        ["styles"] =
        [
            (Some, "style"), (Word<eCharacterState>, "state next reaction block_reaction counter_reaction"), (Flag, "capsule"),
            (Whole, "clip_frames hit_frame ready_frame lock_frames reaction_adv block_adv counter_adv"),
            (Number, "hit_range hit_dist slide push_back block_push_back clip_step"),
        ],
        ["support_cards"] = [(Word<eSupportCardID>, "card"), (Word<eSupportCardType>, "type"), (Number, "fraction"), (Some, "robots")],
        ["tiers"] =
        [
            (Word<eTiers>, "tier"), (Whole, "equalize_1 equalize_2 equalize_3"), (Some, "xp_row_1 xp_row_2 xp_row_3 xp_row_4"),
        ],
    };

    static bool Some(Row row, string field) => row.Text(field, out _);

    static bool Whole(Row row, string field) => row.Int(field, out _);

    static bool Number(Row row, string field) => row.Float(field, out _);

    static bool Numbers(Row row, string field) =>
        row[field].Split(' ').All(n => Numeral.TryRead(n, out _)) || row.Wrong(field, row[field], "are not numbers with blanks between");

    static bool Frame(Row row, string field) =>
        ((string[])["hit", "blow", "touch"]).Any(word => row[field].StartsWith(word, StringComparison.Ordinal)) || row.Int(field, out _);

    static bool Flag(Row row, string field) => row.Bool(field, out _);

    static bool Answer(Row row, string field) => row[field].ToUpperInvariant() is "YES" or "NO" || row.Wrong(field, row[field], "is neither YES nor NO");

    static bool Word<T>(Row row, string field) where T : struct, Enum => row.Enum<T>(field, out _);

    static bool Robot(Row row, string field) =>
        row.Enum(field, out eRobotCardName robot) && (robot != eRobotCardName.none || row.Wrong(field, row[field], "is no robot"));

    static bool Robots(Row row, string field) =>
        row[field].Split(':').All(robot => Enum.TryParse(robot, out eRobotCardName name) && name >= 0)
        || row.Wrong(field, row[field], "are not robots with : between");

    static bool Grade(Row row, string field) => row[field] is "bronze" or "silver" or "gold" || row.Wrong(field, row[field], "is none of bronze, silver, gold");

    static bool Colour(Row row, string field) =>
        row[field] is ['#', ..] && Rgb.TryRead(row[field], out _) || row.Wrong(field, row[field], "is no colour (write #RRGGBB)");
}
