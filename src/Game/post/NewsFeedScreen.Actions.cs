using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>Executes the actions that news, parcels, notifications and tasks ask for.</content>
public sealed partial class NewsFeedScreen
{
    // what was done last
    static ref string? action => ref Orders.action;
    static ref string? value => ref Orders.value;
    static ref string? item => ref Orders.item;

    /// <summary>Executes the first possible action, such as a deep link to a page of the menu; false if there was none.</summary>
    public static bool ProcessData(IReadOnlyDictionary<string, object?>? data)
    {
        action = null;
        value = null;
        item = null;
        if (data == null)
            return false;
        if (data.ContainsKey("URL"))
            return OpenPage(data.TextOf("URL"));
        if (data.ContainsKey("NAV"))
            return data.PartOf("NAV") is { } place && Navigate(place);
        if (data.ContainsKey("BUY"))
            return data.PartOf("BUY") is { } offer && Offer(offer.TextOf("purchase_id"));
        if (IsRewardBased(data))
            return Orders.Fulfil(data);

        return data.ContainsKey("CLOSE") && Tell("CLOSE");
    }

    public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => data != null && (data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD"));

    /// <summary>What was done last: action, value and item with ";" between them.</summary>
    public static string? GetData() => string.IsNullOrEmpty(action) ? null : $"{action};{value};{item}";

    static bool OpenPage(string address) => WebPage.Open(address) && Tell("URL", address);

    static bool Offer(string product)
    {
        if (ShopData.Instance.GetItemData(product) is not { } item)
            return false;

        InAppPurchase.Instance.ShowProductPurchasePopup(item);
        return Tell("BUY", product);
    }

    static bool Tell(string what, string? about = null, string? thing = null) => Orders.Tell(what, about, thing);


    // the screens that an action may open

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
                DeckScreen.Open(Strings.FindMember<DeckScreen.DeckType>(part) ?? DeckScreen.DeckType.deckRobots);
                break;
            case SHOP_SCREEN:
                ShopScreen.Open(Strings.FindMember<ShopScreen.ShopType>(part) ?? ShopScreen.ShopType.shopRobots);
                break;
            case SHOWCASE_SCREEN:
                ShowCaseScreen.Open(Strings.FindMember<eRobotCardName>(part) ?? default);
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
