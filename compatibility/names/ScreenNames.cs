/*
 * Holds the fixed texts by which code names screens and scenes, as compile-time constants, plus a
 * lookup from scene number to scene name. The two classes of screen names have no behaviour: a
 * caller takes a text from them and hands it on. The enum and the name array work as a pair,
 * because the value of an enum member is the index of its name. Nothing here changes at run time,
 * so there is no order of calls to keep.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names of screens, most of them of screens that this menu does not have.</summary>
public static class ScreenNames
{
    /// <summary>
    /// The identifier does not tell the text: MYROBT is "myrobot_new" and MULTIPLAYER_SCREEN is
    /// "multiplayer_screen", while ACHIVEMENT_POPUP mixes upper and lower case. Ordinary string
    /// comparison heeds case, so compare with the constant and not with a retyped text. Constants
    /// are copied into the code that uses them when it is compiled, so an assembly built earlier
    /// keeps an old value until it is rebuilt.
    /// </summary>
    public const string
        NONE = "NONE", ROBOTDEALER = "robot_dealer", DEALER_CUSTOMIZATION = "dealer_customization", USERDATA = "userdata", MYROBT = "myrobot_new",
        UPGRADE_NEW = "upgrade_internal_parts_new", GARAGE = "garage_screen", GARAGE_SHOWCASE = "garage_showcase", TITLE = "title_screen",
        REGION = "region_screen", CUSTOMIZATION = "customization", TIER = "tierscreen", TIER_INTRO = "tierintroscreen", OPTIONS = "options_screen",
        LOADING = "loading_screen", REWARD = "rewardscreen_update", REPORT = "reportscreen", TUTORIAL_SCREEN = "tutorial_screen",
        SCROLL_PANEL_BG = "scroll_panel", MULTIPLAYER_SCREEN = "multiplayer_screen", TIER_SELECTION_NEW = "tier_selection_screen_new",
        ACHIVEMENT_POPUP = "AchievementPopUp", LOCAL_MP_POPUP = "local_mp_popup", LOCAL_WIFI_SCREEN = "local_wifi_screen",
        LOCAL_BLUETOOTH_SELECTION_SCREEN = "local_bluetooth_selection_screen", LOCAL_WIFI_INVITE_SENT = "local_wifi_invite_sent_popup",
        MP_ROBOT_SELECTION = "mp_robot_selection", MP_STAGE_SELECTION = "mp_stage_selection", TIER_OUTRO = "tieroutroscreen",
        MP_REWARD = "mp_rewardscreen", LEVEL_UP_POPUP = "level_up_popup_screen", NO_DEVICES_FOUND = "mp_no_devices_found",
        GAMECENTER = "gamecenterpopup", LOCAL_BLUETOOTH_SCREEN = "local_bluetooth_screen", MP_SEARCHING_FOR_DEVICES = "searching_for_devices",
        NEW_MP_ROBOT_SELECTION = "new_mp_robot_selection", MP_POPUP_MANAGER = "multiplayer_popup_manager", SURPRISE_MODE_POPUP = "surpriseModePopUp",
        GLOBAL_MP_POPUP = "global_mp_popup", HOF_POPUP = "hof_popup_screen", GENERIC_PANEL_BG = "genericbg_panel",
        FREE_COINS_SCREEN = "free_coins_screen", DAILY_BATTLE_REWARD_SCREEN = "daily_battle_reward_screen",
        TAPPABLE_BUFF_POPUP = "tappableBuffPopUpScreen", STATERER_PACK_POPUP = "starterPackPopUp", TIER_REWARD_POPUP = "tierrewardpopUp",
        FULL_UPGRADE_POPUP = "fullUpgradePopUpScreen", VIP_LOGIN_POPUP = "vip_login", FREE_ROBOTDETAIL_POPUP = "freerobotdetailpopup",
        PRIME_ROBOT_BUY_SCREEN = "prime_robot_buy_screen", FIGHTWARNING_POPUP = "fightWarningPopUpScreen",
        CHRISTMAS_BONUS_SCREEN = "christmas_bonus_screen", GACHA_SYSTEM_SCREEN = "gacha_system_screen",
        GACHA_ROBOT_SELL_SCREEN = "gacha_sellrobot_screen", GACHA_HELP_POPUP_SCREEN = "gachahelpPopUpScreen",
        GACHA_INVENTORY_SCREEN = "gacha_inventory_screen", GLOBAL_MP_FB_POPUP = "gmp_facebookpopup", GLOBAL_MP_ENTRY_SCREEN = "gmp_onlineentryscreen",
        GLOBAL_MP_SEASONINFO_SCREEN = "gmp_seasoninfoscreen", GLOBAL_MP_PLAYERSTATS_POPUP_SCREEN = "gmp_playerstatspopup",
        GLOBAL_MP_FOREFIETMATCH_POPUP_SCREEN = "gmp_forefietmatchpopup", GLOBAL_MP_COLLECTREWARD_SCRREN = "gmp_collectrewardscreen",
        GLOBAL_MP_SEASONEND_POPUP_SCREEN = "gmp_seasonend_popup";
}

/// <summary>Scenes by the numbers that older code knows them by.</summary>
public static class SceneNames
{
    /// <summary>
    /// The position is the scene number, counted from 0: "GameMenu" at 0 belongs to MENU_SCENE and
    /// "dojo" at 10 to DOJO. A name that is added or moved needs the same change in eScenes, or
    /// every later scene gets its neighbour's name.
    /// </summary>
    static readonly string[] Names =
    [
        "GameMenu", "Loading", "temple_ruined", "garage_arena", "hoover_dam", "asian_palace",
        "rooftop", "aircraft_carrier", "iron_factory", "subway", "dojo",
    ];

    /// <summary>
    /// Called as Strings.GetSceneString. SUBWAY is 9 and gives "subway"; a number outside the
    /// array, such as MAX with 11 or a negative one, gives null instead of an exception, so callers
    /// have to expect null.
    /// </summary>
    extension(Strings) { public static string? GetSceneString(eScenes scene) => Names.ElementAtOrDefault((int)scene); }
}

/// <summary>
/// The members have no explicit values, so their order is their meaning: a new scene belongs
/// directly before MAX, with its name at the end of SceneNames.Names.
/// </summary>
public enum eScenes
{
    /// <summary>
    /// MAX is the count of the scenes, 11, and not a scene itself.
    /// </summary>
    MENU_SCENE, LOADING_SCENE, TEMPLE_RUINED, GARAGE_ARENA, HOOVER_DAM, ASIAN_PALACE, ROOFTOP, AIRCRAFT_CARRIER, IRON_FACTORY, SUBWAY, DOJO, MAX,
}

/// <summary>The names by which scripts open pages of the menu: those of their layouts.</summary>
public static class MenuScreenNames
{
    /// <summary>
    /// This is a real text and not an empty one, so a check for null or empty does not catch it. It
    /// equals ScreenNames.NONE.
    /// </summary>
    public const string NONE = "NONE";
    /// <summary>
    /// Differs from ScreenNames.TIER_SELECTION_NEW, whose text has "_new" at its end; the two are
    /// not interchangeable.
    /// </summary>
    public const string TIER_SELECTION_SCREEN = "tier_selection_screen";
    public const string LADDER_SELECTION_SCREEN = "ladder_screen";
    public const string SHOP_SCREEN = "shop_screen";
    public const string PREFIGHT_SCREEN = "prefight_screen";
    public const string EDIT_TEAM_SCREEN = "edit_team_screen";
    public const string USER_DATA_SCREEN = "user_data_screen";
    public const string RECHARGE_ROBOT_SCREEN = "recharge_robot_screen";
    public const string SETTING_SCREEN = "setting_screen";
    public const string ACHIEVEMENT_SCREEN = "achievement_screen";
    public const string ENERGY_BUY_SCREEN = "energy_buy_screen";
    public const string COINS_BUY_SCREEN = "coins_buy_screen";
    public const string SHOWCASE_SCREEN = "showcase_screen";
    public const string SYNERGY_SCREEN = "synergy_screen";
    public const string BOOST_SUPPORT_CARD_SCREEN = "boost_support_card_screen";
    public const string UPGRADE_CARD_SCREEN = "upgrade_card_screen";
    /// <summary>
    /// Unlike its neighbours, this text is written in capitalised words without underscores, so a
    /// name cannot be derived by a rule from the identifier.
    /// </summary>
    public const string FIGHT_REWARD_SCREEN = "FightRewardScreen";
    public const string OWN_ROBOT_SYNERGY_SCREEN = "own_robot_synergy_screen";
    public const string DECK_SCREEN = "deck_screen";
    /// <summary>
    /// The same text as ScreenNames.FREE_COINS_SCREEN, so the two constants compare as equal.
    /// </summary>
    public const string FREE_COINS_SCREEN = "free_coins_screen";
    public const string FREE_ENERY_SCREEN = "free_energy_screen";
    public const string ACHIEVEMENT_UNLOCK_SCREEN = "achievement_unlock_screen";
    public const string TIER_UNLOCK_SCREEN = "tier_unlock_screen";
    public const string TIER_TAUNT_SCREEN = "tier_taunt_screeen";
    public const string BACKGROUND_SCREEN = "background_screen";
    public const string NEWS_FEED_SYSTEM_SCREEN = "news_feed_screen";
    public const string DAILY_REWARD_SCREEN = "daily_reward_screen";
    public const string SYNERGY_EDIT_TEAM = "synergy_edit_team";
    public const string EDIT_BUFF_SCREEN = "edit_buff_screen";
    public const string INBOX_REWARD_SCREEN = "inbox_reward_screen";
    public const string LANDING_SCREEN = "landing_screen";
    public const string CHALLENGE_CATEGORY_SCREEN = "challenge_category_screen";
    public const string CHALLENGE_SELECTION_SCREEN = "challenge_selection_screen";
    public const string CHALLENGE_RESULT_SCREEN = "challenge_result_screen";
    public const string CHALLENGE_PREFIGHT_SCREEN = "challenge_prefight_screen";
}
