using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names of screens, most of them of screens that this menu does not have.</summary>
[EditorBrowsable(Never)]
public static class ScreenNames
{
    public const string NONE = "NONE";
    public const string ROBOTDEALER = "robot_dealer";
    public const string DEALER_CUSTOMIZATION = "dealer_customization";
    public const string USERDATA = "userdata";
    public const string MYROBT = "myrobot_new";
    public const string UPGRADE_NEW = "upgrade_internal_parts_new";
    public const string GARAGE = "garage_screen";
    public const string GARAGE_SHOWCASE = "garage_showcase";
    public const string TITLE = "title_screen";
    public const string REGION = "region_screen";
    public const string CUSTOMIZATION = "customization";
    public const string TIER = "tierscreen";
    public const string TIER_INTRO = "tierintroscreen";
    public const string OPTIONS = "options_screen";
    public const string LOADING = "loading_screen";
    public const string REWARD = "rewardscreen_update";
    public const string REPORT = "reportscreen";
    public const string TUTORIAL_SCREEN = "tutorial_screen";
    public const string SCROLL_PANEL_BG = "scroll_panel";
    public const string MULTIPLAYER_SCREEN = "multiplayer_screen";
    public const string TIER_SELECTION_NEW = "tier_selection_screen_new";
    public const string ACHIVEMENT_POPUP = "AchievementPopUp";
    public const string LOCAL_MP_POPUP = "local_mp_popup";
    public const string LOCAL_WIFI_SCREEN = "local_wifi_screen";
    public const string LOCAL_BLUETOOTH_SELECTION_SCREEN = "local_bluetooth_selection_screen";
    public const string LOCAL_WIFI_INVITE_SENT = "local_wifi_invite_sent_popup";
    public const string MP_ROBOT_SELECTION = "mp_robot_selection";
    public const string MP_STAGE_SELECTION = "mp_stage_selection";
    public const string TIER_OUTRO = "tieroutroscreen";
    public const string MP_REWARD = "mp_rewardscreen";
    public const string LEVEL_UP_POPUP = "level_up_popup_screen";
    public const string NO_DEVICES_FOUND = "mp_no_devices_found";
    public const string GAMECENTER = "gamecenterpopup";
    public const string LOCAL_BLUETOOTH_SCREEN = "local_bluetooth_screen";
    public const string MP_SEARCHING_FOR_DEVICES = "searching_for_devices";
    public const string NEW_MP_ROBOT_SELECTION = "new_mp_robot_selection";
    public const string MP_POPUP_MANAGER = "multiplayer_popup_manager";
    public const string SURPRISE_MODE_POPUP = "surpriseModePopUp";
    public const string GLOBAL_MP_POPUP = "global_mp_popup";
    public const string HOF_POPUP = "hof_popup_screen";
    public const string GENERIC_PANEL_BG = "genericbg_panel";
    public const string FREE_COINS_SCREEN = "free_coins_screen";
    public const string DAILY_BATTLE_REWARD_SCREEN = "daily_battle_reward_screen";
    public const string TAPPABLE_BUFF_POPUP = "tappableBuffPopUpScreen";
    public const string STATERER_PACK_POPUP = "starterPackPopUp";
    public const string TIER_REWARD_POPUP = "tierrewardpopUp";
    public const string FULL_UPGRADE_POPUP = "fullUpgradePopUpScreen";
    public const string VIP_LOGIN_POPUP = "vip_login";
    public const string FREE_ROBOTDETAIL_POPUP = "freerobotdetailpopup";
    public const string PRIME_ROBOT_BUY_SCREEN = "prime_robot_buy_screen";
    public const string FIGHTWARNING_POPUP = "fightWarningPopUpScreen";
    public const string CHRISTMAS_BONUS_SCREEN = "christmas_bonus_screen";
    public const string GACHA_SYSTEM_SCREEN = "gacha_system_screen";
    public const string GACHA_ROBOT_SELL_SCREEN = "gacha_sellrobot_screen";
    public const string GACHA_HELP_POPUP_SCREEN = "gachahelpPopUpScreen";
    public const string GACHA_INVENTORY_SCREEN = "gacha_inventory_screen";
    public const string GLOBAL_MP_FB_POPUP = "gmp_facebookpopup";
    public const string GLOBAL_MP_ENTRY_SCREEN = "gmp_onlineentryscreen";
    public const string GLOBAL_MP_SEASONINFO_SCREEN = "gmp_seasoninfoscreen";
    public const string GLOBAL_MP_PLAYERSTATS_POPUP_SCREEN = "gmp_playerstatspopup";
    public const string GLOBAL_MP_FOREFIETMATCH_POPUP_SCREEN = "gmp_forefietmatchpopup";
    public const string GLOBAL_MP_COLLECTREWARD_SCRREN = "gmp_collectrewardscreen";
    public const string GLOBAL_MP_SEASONEND_POPUP_SCREEN = "gmp_seasonend_popup";
}
