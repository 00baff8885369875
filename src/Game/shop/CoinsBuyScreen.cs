using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sells gold points. A player who leaves without choosing any may be told how to get some for free.</summary>
public sealed class CoinsBuyScreen : BaseScreen
{
    /// <summary>Whether the player has opened this screen, not come back to it, and has not pressed a pack yet.</summary>
    bool _isOnlyLooking;

    StoreShelf Shelf => field ??= new(Node, "screens/parts/Shop/CoinsShopItem");
    Node FreeCoinsButton => field ??= m_BottomRight["free_coins_btn"];

    static bool HasFreeCoins => GameVariables.IsOn("free_gold_coins");

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override void ShowScreen()
    {
        base.ShowScreen();
        _isOnlyLooking = m_MainMenuController.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH;
        FreeCoinsButton.On = HasFreeCoins;
        foreach (ShopItemData item in ShopData.Instance.m_CoinsDataList.Where(item => item.IsOnSale))
        {
            if (item.m_ePurchaseType == ePurchaseType.FREE)
            {
                AddFree(item);
                continue;
            }

            Node pack = Shelf.Add(item, Currency.Gold(item.m_iQuantity), BuyCoinPack);
            StoreShelf.ShowPrice(pack, item);
        }
        Shelf.Arrange();
    }

    public override void HideScreen()
    {
        Shelf.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed()
    {
        if (GameVariables.IsOn("free_coin_popup") && _isOnlyLooking)
        {
            _isOnlyLooking = false;
            OfferFreeCoins();
        }
        else
        {
            base.BackButtonPressed();
        }
    }

    /// <summary>Adds the first item, which leads to the free offers.</summary>
    void AddFree(ShopItemData item)
    {
        if (!HasFreeCoins)
            return;

        Node thing = Shelf.Add(item, "", _ => FreeBtnPressed());
        thing.Name = "000_" + item.m_ItemName;
        StoreShelf.Write(thing, "iap_buy", Texts.Of("get_free_coins_text"));
    }

    void BuyCoinPack(ShopItemData item)
    {
        _isOnlyLooking = false;
        InAppPurchase.Instance.ShowProductPurchasePopup(item);
    }

    [Press("free_coins_btn")]
    void FreeBtnPressed() => m_MainMenuController.Open<FreeCoinsScreen>();

    void OfferFreeCoins() =>
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("free_coin_text"), Texts.Of("get_free_coin_text"))
        {
            Buttons = [new(Texts.Of("get_gold_points"), IsMain: true, Press: () => Leave(FreeBtnPressed, "OK"))],
            CanClose = true,
            Closed = () => Leave(BackButtonPressed, "Close"),
            Picture = PointsCard.Make(PointsCard.Gold, Currency.Gold(Texts.Of("free_text"))),
        });

    static void Leave(Action leave, string answer)
    {
        leave();
        Statistics.Note("Free_Coins_Pop", answer);
    }
}
