/*
 * Gives scripts fixed strings with which to tell the menu which page they mean, as
 * SynergyButtonPressed does when it hands SYNERGY_SCREEN to PushScreen. The value does the work,
 * not the constant's name, and the two can differ, so a value may change only together with the
 * layout that bears it. The compiler copies constants into the code that uses them, so scripts
 * built as a separate assembly keep an old value until they are built again.
 */
namespace Clankdown.Compatibility;

/// <summary>The names by which scripts open pages of the menu: those of their layouts.</summary>
public static class MenuScreenNames
{
    /// <summary>
    /// An ordinary string and not null, so a test for it must compare with this constant.
    /// </summary>
    public const string NONE = "NONE";
    public const string TIER_SELECTION_SCREEN = "tier_selection_screen";
    /// <summary>
    /// The value is shorter than the constant's name, so it can't be worked out by putting the name
    /// in small letters.
    /// </summary>
    public const string LADDER_SELECTION_SCREEN = "ladder_screen";
    public const string SHOP_SCREEN = "shop_screen";
    public const string PREFIGHT_SCREEN = "prefight_screen";
    public const string LADDER_DONE_SCREEN = "ladder_done_screen";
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
    public const string GAME_SERVICE_SCREEN = "game_service_screen";
    /// <summary>
    /// Written with capitals and without underscores. C# compares strings by case, so
    /// "fight_reward_screen" would not equal it.
    /// </summary>
    public const string FIGHT_REWARD_SCREEN = "FightRewardScreen";
    public const string OWN_ROBOT_SYNERGY_SCREEN = "own_robot_synergy_screen";
    public const string DECK_SCREEN = "deck_screen";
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
