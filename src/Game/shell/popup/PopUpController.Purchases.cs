namespace Clankdown.Game;

/// <content>Buying and selling: what it is, what it costs, and the buttons that pay.</content>
public sealed partial class PopUpController
{
    const float CardScale = 1.22f;

    /// <summary>An offer at the catalogue's prices.</summary>
    /// <param name="btnPurchaseType">By button number, what the button pays with.</param>
    public void ShowPurchasePopUp(ButtonMode dispMode, string? titlemsg, string? msg1, string? msg2, int[] btnPurchaseType,
        string[]? buttonText, ButtonStates[]? btnStates, Node? imageTrans, string productId, OnPopUpButtonPressed? buttonPressedDelegate)
    {
        Node body = OpenPurchase(titlemsg, msg1, msg2);
        ShowCataloguePrice(new(body), productId, btnPurchaseType);
        Offer(dispMode, btnPurchaseType, buttonText, btnStates, imageTrans, CardScale, buttonPressedDelegate);
    }

    /// <summary>An offer at prices of the caller's own.</summary>
    public void ShowPurchasePopUp(ButtonMode dispMode, string? titlemsg, string? msg1, string? msg2, int[] btnPurchaseType,
        string[]? buttonText, ButtonStates[]? btnStates, Node? imageTrans, string productId, PriceStructure[]? priceStruct, OnPopUpButtonPressed? buttonPressedDelegate)
    {
        Node body = OpenPurchase(titlemsg, msg1, msg2);
        new PricePanel(body).Show(priceStruct);
        Offer(dispMode, btnPurchaseType, buttonText, btnStates, imageTrans, CardScale, buttonPressedDelegate);
    }

    /// <summary>Opens a special before the robot's level does.</summary>
    public void ShowSpUnlockPopUp(ButtonMode dispMode, string? titlemsg, string? msg1, string? msg2, int[] btnPurchaseType,
        string[]? buttonText, ButtonStates[]? btnStates, Node? imageTrans, string productId, PriceStructure[]? priceStruct, OnPopUpButtonPressed? buttonPressedDelegate)
    {
        Node body = OpenPurchase(titlemsg, msg1, msg2);
        new PricePanel(body).Show(priceStruct);
        Offer(dispMode, btnPurchaseType, buttonText, btnStates, imageTrans, scale: 1, buttonPressedDelegate);
    }

    /// <summary>Three robots that belong together.</summary>
    public void ShowSynergyBuyPopup(ButtonMode dispMode, string? titlemsg, string? msg1, string? msg2, int[] btnPurchaseType,
        string[]? buttonText, ButtonStates[]? btnStates, Node? imageTrans, string productId, PriceStructure[]? priceStruct, OnPopUpButtonPressed? buttonPressedDelegate) =>
        ShowPurchasePopUp(dispMode, titlemsg, msg1, msg2, btnPurchaseType, buttonText, btnStates, imageTrans, productId, priceStruct, buttonPressedDelegate);

    /// <summary>What the garage pays for a thing.</summary>
    public void ShowSellPopUp(ButtonMode dispMode, string? titlemsg, string? msg1, bool enableCloseBtn,
        string[]? buttonText, ButtonStates[]? btnStates, Node? imageTrans, string productId, OnPopUpButtonPressed? buttonPressedDelegate)
    {
        Node body = Open("SellPopUp", titlemsg);
        Write(body, "pop5Msg1", msg1);
        Write(body, "coin_value", Currency.DigiPoints(ShopData.Instance.GetItemData(productId)?.m_SellPriceInCoins ?? 0));
        Take(imageTrans, CardScale);
        OnButtonPressedDelegate = buttonPressedDelegate;
        ButtonSetup(dispMode, buttonText, btnStates, isImagePopup: true, isBigPopup: false, enableCloseBtn, ButtonPlacement.SMALL_POPUP);
    }

    /// <summary>Adds to the shown offer of a robot what its promotion would change.</summary>
    public void ShowRankUpDetails(PlayerRobotCardInfo? cardInfo)
    {
        if (cardInfo is not { ExtraCards: <= 0, RobotRank: <= eRobotRanks.Elite4 })
            return;
        eRobotRanks next = cardInfo.RobotRank + 1;
        (float power, float armor) = (cardInfo.CurrentAPS.Power, cardInfo.CurrentAPS.Armor);
        float gain = GameCalculation.Instance.GetPromotionMulFac(next, cardInfo.RobotCardType);
        Node body = _center.Find("PurchasePopUp")!;
        body.Find("rankup")!.On = true;
        WriteRank(body.Search("grid_param_value")!, cardInfo.RobotRank, power, armor);
        WriteRank(body.Search("grid_upgrade_value")!, next, power * gain, armor * gain);

        Label message = body.Find<Label>("popMsg1");
        body.Find<Label>("rankup/msg").Text = message.Text;
        message.Text = "";
    }

    /// <summary>Marks the shown offer as one that does not come again.</summary>
    public void ShowOneTimeDealTag() => _center.Search("one_time_tag")!.On = true;

    Node OpenPurchase(string? title, string? message, string? note)
    {
        Node body = Open("PurchasePopUp", title);
        Write(body, "popMsg1", message);
        Write(body, "popMsg2", note);
        return body;
    }

    /// <summary>The end of every offer: its picture, and buttons that pay.</summary>
    void Offer(ButtonMode dispMode, int[]? payWith, string[]? buttonText, ButtonStates[]? btnStates, Node? image, float scale, OnPopUpButtonPressed? callback, bool isBig = false)
    {
        Take(image, scale);
        btnType = payWith;
        OnButtonPressedDelegate = callback;
        ButtonSetup(dispMode, buttonText, btnStates, isImagePopup: true, isBig, IsCloseBtnEnable: true, isBig ? ButtonPlacement.BIG_POPUP : ButtonPlacement.SMALL_POPUP);
    }

    static void ShowCataloguePrice(PricePanel panel, string productId, int[] payWith, bool isOnButton = false)
    {
        if (ShopData.Instance.GetItemData(productId) is { } item)
            panel.Show(item, payWith, isOnButton);
        else
            Log.Error($"The catalogue has no product \"{productId}\"");
    }

    static void WriteRank(Node grid, eRobotRanks rank, float power, float armor)
    {
        Write(grid, "0_rank_value", Texts.Of($"{rank}_text".ToLowerInvariant()));
        Write(grid, "1_damage_value", Whole(power));
        Write(grid, "2_health_value", Whole(armor));
    }

    static string Whole(float value) => $"{(long)MathF.Floor(value)}";
}
