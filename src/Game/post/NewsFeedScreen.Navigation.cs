using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>The screens that an action may open.</content>
public partial class NewsFeedScreen
{
    static bool Navigate(IReadOnlyDictionary<string, object?> place)
    {
        string screen = place.TextOf("screen");
        string part = place.TextOf("sub_section");
        if (MainMenuContoller.Instance is not { } menu || menu.CurrentScreenName == screen)
            return false;

        switch (screen)
        {
            case NEWS_FEED_SYSTEM_SCREEN when int.TryParse(part == "" ? "0" : part, out int card):
                Open(card);
                break;
            case DECK_SCREEN:
                DeckScreen.Open(Utility.ParseEnum<DeckScreen.DeckType>(part) ?? DeckScreen.DeckType.deckRobots);
                break;
            case SHOP_SCREEN:
                ShopScreen.Open(Utility.ParseEnum<ShopScreen.ShopType>(part) ?? ShopScreen.ShopType.shopRobots);
                break;
            case SHOWCASE_SCREEN:
                ShowCaseScreen.Open(Utility.ParseEnum<eRobotCardName>(part) ?? default);
                break;
            case RECHARGE_ROBOT_SCREEN or ENERGY_BUY_SCREEN or LADDER_SELECTION_SCREEN or PREFIGHT_SCREEN or EDIT_TEAM_SCREEN:
                LadderScreen.Works = Career.Playing.Works;
                menu.PushScreen(screen);
                break;
            case FREE_COINS_SCREEN or TIER_SELECTION_SCREEN or SYNERGY_SCREEN or COINS_BUY_SCREEN or ACHIEVEMENT_SCREEN or SETTING_SCREEN
                or FREE_ENERY_SCREEN or BOOST_SUPPORT_CARD_SCREEN:
                menu.PushScreen(screen);
                break;
            default:
                return false;
        }
        return Tell("NAV", screen, place.ContainsKey("sub_section") ? part : null);
    }
}
