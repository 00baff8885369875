namespace Clankdown.Game;

/// <summary>Gold points for nothing.</summary>
public sealed class FreeCoinsScreen : FreeOffersScreen
{
    const string Counted = "Free_Coins", Programme = "Free_Gold_Offerwall";

    protected override string Template => "Prefabs/Shop/CoinsShopItem";

    protected override IEnumerable<ShopData.ShopItemData> Offers => ShopData.Instance.m_FreeCoinsDataList;

    protected override string Placement => QNAdSupportManager.PLACEMENT_FREE_GOLD;

    /// <summary>Gold that was earned on the wall of offers comes in whatever the player is doing.</summary>
    public static void TakeFromOfferwall(string currency, int amount)
    {
        Pay(amount, "OFFERWALL");
        if (MainMenuContoller.Instance != null)
            PopUpController.Instance.Note("congratulations_text", Texts.Of("received_gold_points_text").Replace("*", $"{amount}"));
    }

    public override void GetAllHandler()
    {
        base.GetAllHandler();
        QNOfferwall.OnRewardRequestCallback = TakeFromOfferwall;
    }

    protected override bool IsOpen(ShopData.ShopItemData offer) => IsProgramme(offer) ? QNOfferwall.IsOfferwallAvailable(Programme) : base.IsOpen(offer);

    protected override void Open(ShopData.ShopItemData offer)
    {
        if (IsProgramme(offer))
            QNOfferwall.Instance.ShowOfferwall(Programme, null);
        else
            base.Open(offer);
    }

    protected override void Take(AdRequestInfo reel) =>
        Take(reel, eRewardTypes.GoldPoint, "received_gold_points_text", gold => Pay(gold, $"{eFreeCoins.free_coin_video_play}"));

    static bool IsProgramme(ShopData.ShopItemData offer) => offer.m_ItemName == $"{eFreeCoins.free_coin_offerwall}";

    static void Pay(int gold, string offer)
    {
        PlayerGameData.Instance.m_Wallet.IncreaseCoinsByValue(gold, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        QNPluginsManager.SendCoinsEvent(Counted, $"{MainMenuContoller.Instance?.GetPopScreen()};{offer};;;;;;;;;Source", ePurchaseType.GOLD_POINTS, gold);
    }
}
