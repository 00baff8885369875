using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>
/// The checkout dialog, where everything is bought and sold. A pop-up first asks for a confirmation. The result is raised as an event:
/// <see cref="Till.Bought"/>, <see cref="Till.Sold"/> or <see cref="purchaseFailed"/>.
/// <code>
/// InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID);
/// </code>
/// </summary>
public sealed partial class InAppPurchase
{
    const string Exhibition = nameof(eGameModes.EXHIBITION);

    /// <summary>The special that is being bought, from 0. <see cref="Till.Robot"/> is its robot.</summary>
    public int m_spUpgrade = -1;

    /// <summary>The price of the current product, if it differs from the catalogue.</summary>
    public Price Price { get; private set; }

    /// <summary>Data of the caller, which is kept for it.</summary>
    public string? m_payload;

    /// <summary>Raised with the product id when a purchase has failed or was cancelled.</summary>
    public static ref Action<string>? purchaseFailed => ref App.State<Events>().Failed;

    /// <summary>The current product.</summary>
    public static ref string productPurchaseId => ref App.State<Events>().ProductId;

    public static InAppPurchase Instance => Single<InAppPurchase>.It ??= new();

    /// <summary>The store for real money, where there is one.</summary>
    public IMoneyStore Store { get; set; } = new NoMoneyStore();

    bool IsOneTimeOffer => m_payload == Exhibition;

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<InAppPurchase>.It = null;

    /// <summary>Asks the player to confirm a purchase.</summary>
    /// <param name="purchaseType">An <see cref="ePurchaseType"/>, or -1 for all that the catalogue allows.</param>
    /// <param name="spUpgrade">The special of the card, from 0.</param>
    /// <param name="showRankUp">Whether the offer also shows how a promotion would change the robot.</param>
    /// <param name="payload">Data of the caller, see <see cref="m_payload"/>.</param>
    public void ShowProductPurchasePopup(string productId, int purchaseType = -1, PlayerRobotCardInfo? card = null, int spUpgrade = -1,
        string? title = null, string? message = null, bool showRankUp = false, string? payload = null)
    {
        if (ShopData.Instance.GetItemData(productId) is not { } item)
        {
            Refuse(productId, "the catalogue does not have it");
            return;
        }
        if (item is { m_ePurchaseType: not ePurchaseType.INAPP, m_PriceInCoins: < 1, m_PriceInGrindCoins: < 1 })
        {
            Refuse(productId, "it has no price");
            return;
        }

        productPurchaseId = productId;
        m_payload = payload;
        Price = Price.Of(item);
        Action? offer = item.m_ProductCategory switch
        {
            eProductCategory.SUPPORT_CARD => () => OfferSupportCard(item, title, message),
            eProductCategory.ENERGY => () => OfferEnergy(item, title, message),
            eProductCategory.GOLD_POINTS when item.m_ePurchaseType == ePurchaseType.INAPP => () => PayWithMoney(item),
            eProductCategory.GOLD_POINTS => () => OfferGold(item, title, message),
            eProductCategory.ROBOT_CARD when IsOneTimeOffer => () => OfferGuest(item, title, message),
            eProductCategory.ROBOT_CARD => () => OfferRobot(item, purchaseType, title, message),
            eProductCategory.PACK_DATA => () => OfferPack(item, title, message),
            eProductCategory.SYNERGY_PACK => () => OfferSynergy(item, title, message),
            eProductCategory.BUFF => () => OfferBuff(item, title, message),
            eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK when card == null => () => Refuse(productId, "the robot of the special is missing"),
            eProductCategory.SP_UPGRADE => () => OfferUpgrade(item, card!, spUpgrade),
            eProductCategory.SP_UNLOCK => () => OfferUnlock(item, card!, spUpgrade, title, message),
            _ => null,
        };
        offer?.Invoke();
        if (showRankUp)
            PopUpController.Instance.ShowRankUpDetails(card);
    }

    /// <summary>"Double Dent is a prize."</summary>
    public static string PrizeText(eRobotCardName robot) => Texts.Of("robot_prize_msg").Replace("*", Texts.Of($"{robot}_name"));

    /// <summary>Ends a purchase that is not possible. Nothing has been paid.</summary>
    static void Refuse(string productId, string why)
    {
        Log.Error($"{productId} cannot be bought: {why}");
        purchaseFailed?.Invoke(productId);
    }

    /// <summary>Refuses to sell robots that can only be won.</summary>
    static bool RefusePrize(string productId, IEnumerable<eRobotCardName> robots)
    {
        eRobotCardName prize = robots.FirstOrDefault(robot => !RobotVisiblityHandler.Instance.IsSold(robot), eRobotCardName.none);
        if (prize == eRobotCardName.none)
            return false;

        PopUpController.Instance.Tell("exclusive_text", PrizeText(prize));
        purchaseFailed?.Invoke(productId);
        return true;
    }

    /// <summary>Asks the player to confirm the sale of a robot's or a support card.</summary>
    public void ShowProductSellPopup(string productId)
    {
        if (ShopData.Instance.GetItemData(productId) is not { } item)
            return;

        productPurchaseId = productId;
        bool isRobot = item.m_ProductCategory == eProductCategory.ROBOT_CARD;
        PricedCard? card = item.m_ProductCategory switch
        {
            eProductCategory.ROBOT_CARD => CardMaker.BasicRobotCard(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName), null, eCardType.Sell),
            eProductCategory.SUPPORT_CARD => CardMaker.SupportCard(Strings.ParseEnum(eSupportCardID.None, item.m_ItemName), null, eCardType.Sell),
            _ => null,
        };
        string message = isRobot ? Texts.Of("robot_sell_msg").Replace("*", Texts.Of(item.m_ItemName + "_name")) : Texts.Of("support_sell_msg");
        if (card != null)
            PopUpController.Instance.ShowSellPopUp(new(Texts.Of("sell_title_text"), message)
            {
                Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: () => Sell(item))],
                Mode = ButtonMode.WITH_LEFT_BUTTON,
                CanClose = true,
                Picture = card.Node,
            }, productId);
    }

    static void Sell(ShopData.ShopItemData item)
    {
        Till.Sell(item);
        Analytics.SendCoins("Sell", MoneyLine.Earned(item.ShortId), ePurchaseType.DIGI_POINTS, item.m_SellPriceInCoins);
    }

    sealed class Events
    {
        public Action<string>? Failed;
        public string ProductId = "";
    }
}
