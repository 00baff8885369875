using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>What the bar offers on which screen.</content>
public sealed partial class UserDataScreen
{
    static (NavigationState Way, bool HasOptions, bool CanBuyCoins) StateFor(string screen) => screen switch
    {
        LANDING_SCREEN => (NavigationState.HIDE, true, true),
        TIER_UNLOCK_SCREEN => (NavigationState.HIDE, false, false),
        SHOP_SCREEN or UPGRADE_CARD_SCREEN or PREFIGHT_SCREEN or EDIT_TEAM_SCREEN when Course.IsActive => (NavigationState.HIDE, false, false),
        SHOP_SCREEN or UPGRADE_CARD_SCREEN or DECK_SCREEN or EDIT_BUFF_SCREEN or RECHARGE_ROBOT_SCREEN or ENERGY_BUY_SCREEN or FREE_ENERY_SCREEN
            or OWN_ROBOT_SYNERGY_SCREEN => (NavigationState.BACK, false, true),
        COINS_BUY_SCREEN or FREE_COINS_SCREEN or NEWS_FEED_SYSTEM_SCREEN or INBOX_REWARD_SCREEN or ACHIEVEMENT_SCREEN
            or ACHIEVEMENT_UNLOCK_SCREEN or GAME_SERVICE_SCREEN or SMART_SYSTEM_SCREEN => (NavigationState.BACK, false, false),
        _ => (NavigationState.BACK, true, true),
    };
}
