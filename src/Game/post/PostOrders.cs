/*
 * Turns the key-value data of a message into one action and reports it as an OrderResult. Follow
 * tests the keys in a fixed order, URL, NAV, BUY, rewards, CLOSE, and passes the data to the
 * matching helper, or to Orders for rewards. Null means that nothing was done.
 */
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>Executes what news, parcels and notifications ask for, such as a deep link to a page of the menu. Rewards are given by <see cref="Orders"/>.</summary>
public static class PostOrders
{
    /// <summary>Executes the first possible action; null if there was none.</summary>
    public static OrderResult? Follow(IReadOnlyDictionary<string, object?>? data)
    {
        if (data == null)
            return null;
        // The first key present decides, even if its action fails: data with a bad URL and a
        // REWARD gives null, and the reward is not tried.
        if (data.ContainsKey("URL"))
            return OpenPage(data.TextOf("URL"));
        if (data.ContainsKey("NAV"))
            return data.PartOf("NAV") is { } place ? Navigate(place) : null;
        if (data.ContainsKey("BUY"))
            return data.PartOf("BUY") is { } offer ? Offer(offer.TextOf("purchase_id")) : null;
        if (IsRewardBased(data))
            return Orders.Fulfil(data);

        return data.ContainsKey("CLOSE") ? new("CLOSE") : null;
    }

    public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => data != null && (data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD"));

    static OrderResult? OpenPage(string address) => WebPage.Open(address) ? new("URL", address) : null;

    static OrderResult? Offer(string product)
    {
        if (ShopData.Instance.GetItemData(product) is not { } item)
            return null;

        InAppPurchase.Instance.ShowProductPurchasePopup(item);
        return new("BUY", product);
    }

    /// <summary>Opens a screen, if it is one that may be opened from anywhere.</summary>
    static OrderResult? Navigate(IReadOnlyDictionary<string, object?> place)
    {
        string screen = place.TextOf("screen");
        string part = place.TextOf("sub_section");
        // Without a menu there is nowhere to go. A screen that is already open is left alone, even
        // if another sub_section is asked for.
        if (MainMenuContoller.Instance is not { } menu || menu.CurrentScreenName == screen)
            return null;

        switch (screen)
        {
            // An empty part means card 0. A part that is no number fails the guard and ends in the
            // default case, so nothing opens.
            case NEWS_FEED_SYSTEM_SCREEN when int.TryParse(part == "" ? "0" : part, out int card):
                NewsFeedScreen.Open(card);
                break;
            case DECK_SCREEN:
                DeckScreen.Open(Strings.FindMember<DeckScreen.DeckType>(part) ?? DeckScreen.DeckType.deckRobots);
                break;
            case SHOP_SCREEN:
                ShopScreen.Open(Strings.FindMember<ShopScreen.ShopType>(part) ?? ShopScreen.ShopType.shopRobots);
                break;
            case SHOWCASE_SCREEN:
                ShowCaseScreen.Open(Strings.FindMember<eRobotCardName>(part) ?? default);
                break;
            case RECHARGE_ROBOT_SCREEN or ENERGY_BUY_SCREEN or LADDER_SELECTION_SCREEN or PREFIGHT_SCREEN or EDIT_TEAM_SCREEN:
                // Set before the push, so that these screens open with the works of the current
                // career.
                LadderScreen.Works = Career.Playing.Works;
                menu.PushScreen(screen);
                break;
            case FREE_COINS_SCREEN or TIER_SELECTION_SCREEN or SYNERGY_SCREEN or COINS_BUY_SCREEN or ACHIEVEMENT_SCREEN or SETTING_SCREEN
                or FREE_ENERY_SCREEN or BOOST_SUPPORT_CARD_SCREEN:
                menu.PushScreen(screen);
                break;
            default:
                return null;
        }
        // Tells a missing sub_section, reported as null, from one that is present but empty.
        return new("NAV", screen, place.ContainsKey("sub_section") ? part : null);
    }
}
