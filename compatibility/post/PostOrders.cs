/*
 * Turns the decoded data of a message into one action and reports it as an OrderResult, or null if
 * nothing was done. Follow picks the action by the keys that are present and hands their values to
 * a helper, or to Orders for rewards. For a page, Navigate looks up its opener in Pages by layout
 * name and passes the sub-section on as text, which each opener reads in its own way.
 */
using System.Collections.Frozen;

namespace Clankdown.Compatibility;

/// <summary>Executes what news, parcels and notifications ask for, such as a deep link to a page of the menu. Rewards are given by <see cref="Orders"/>.</summary>
public static class PostOrders
{
    /// <summary>The pages that can be opened from anywhere, by their layouts. Some open at a certain part: a tab, a card or a robot.</summary>
    public static readonly FrozenDictionary<string, Action<string>> Pages = new Dictionary<string, Action<string>>
    {
        ["news_feed_screen"] = card => NewsFeedScreen.Open(Strings.ToInt(card)),
        ["deck_screen"] = tab => MainMenuContoller.Open<DeckScreen, DeckScreen.DeckType>(Strings.FindMember<DeckScreen.DeckType>(tab) ?? DeckScreen.DeckType.deckRobots),
        ["shop_screen"] = tab => ShopScreen.Open(Strings.FindMember<ShopScreen.ShopType>(tab) ?? ShopScreen.ShopType.shopRobots),
        ["showcase_screen"] = robot => ShowCaseScreen.Open(Strings.FindMember<eRobotCardName>(robot) ?? default),
        ["ladder_screen"] = Open<LadderScreen>,
        ["prefight_screen"] = Open<PreFightScreen>,
        ["edit_team_screen"] = Open<EditTeamScreen>,
        ["recharge_robot_screen"] = Open<RechargeRobotScreen>,
        ["energy_buy_screen"] = Open<EnergyBuyScreen>,
        ["free_energy_screen"] = Open<FreeEnergyScreen>,
        ["coins_buy_screen"] = Open<CoinsBuyScreen>,
        ["free_coins_screen"] = Open<FreeCoinsScreen>,
        ["tier_selection_screen"] = Open<TierSelectScreen>,
        ["synergy_screen"] = _ => ShopScreen.Open(ShopScreen.ShopType.synergyPacks),
        ["boost_support_card_screen"] = Open<BoostSupportCardScreen>,
        ["achievement_screen"] = Open<AchievementScreen>,
        ["setting_screen"] = Open<SettingScreen>,
    }.ToFrozenDictionary();

    /// <summary>Executes the first possible action; null if there was none.</summary>
    public static OrderResult? Follow(IReadOnlyDictionary<string, object?>? data)
    {
        if (data == null)
            return null;
        // The first key found decides alone: with both "URL" and "REWARD", an address that does
        // not open gives null and the reward is not tried.
        if (data.ContainsKey("URL"))
            return OpenPage(data.TextOf("URL"));
        if (data.ContainsKey("NAV"))
            return data.PartOf("NAV") is { } place ? Navigate(place) : null;
        if (data.ContainsKey("BUY"))
            return data.PartOf("BUY") is { } offer ? Offer(offer.TextOf("purchase_id")) : null;
        if (IsRewardBased(data))
            return Orders.Fulfil(data);

        // Nothing is closed here; the result only reports that the key was there.
        return data.ContainsKey("CLOSE") ? new("CLOSE") : null;
    }

    /// <summary>
    /// Looks at the keys only, so Orders.Fulfil may still return null for data that passes.
    /// </summary>
    public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => data != null && (data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD"));

    static OrderResult? OpenPage(string address) => WebPage.Open(address) ? new("URL", address) : null;

    static OrderResult? Offer(string product)
    {
        if (ShopData.Instance.GetItemData(product) is not { } item)
            return null;

        // The result means that the offer was shown, not that anything was bought.
        InAppPurchase.ShowProductPurchasePopup(item);
        return new("BUY", product);
    }

    static OrderResult? Navigate(IReadOnlyDictionary<string, object?> place)
    {
        string page = place.TextOf("screen");
        string part = place.TextOf("sub_section");
        // The open page is not opened again, even if the order names another tab of it.
        if (MainMenuContoller.Instance is not { } menu || menu.Page?.Node.Name == page || !Pages.TryGetValue(page, out Action<string>? open))
            return null;

        open(part);
        // Null as the item tells a missing sub-section from an empty one.
        return new("NAV", page, place.ContainsKey("sub_section") ? part : null);
    }

    /// <summary>
    /// Ignores the part; the parameter is there to fit the Action&lt;string&gt; of Pages.
    /// </summary>
    static void Open<T>(string part) where T : BaseScreen => MainMenuContoller.Open<T>();
}
