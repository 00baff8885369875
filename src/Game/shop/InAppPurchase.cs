namespace Clankdown.Game;

/// <summary>
/// The pop-ups in which everything is bought and sold: they ask for a confirmation. <see cref="Payment"/> takes the answer.
/// What it costs is in <see cref="Rules.Price"/>, what a purchase changes in <see cref="Checkout"/>.
/// <code>
/// InAppPurchase.Instance.ShowProductPurchasePopup(item);
/// </code>
/// </summary>
public sealed partial class InAppPurchase
{
    string? _title, _message;           // those of the current pop-up, if a page has its own

    /// <summary>What the last pop-up was about; null before the first one.</summary>
    public Offer? Current { get; internal set; }

    /// <summary>A one-time offer that the player has only left to get the money for it: it comes back (<see cref="DailyExhibitionQuestItem"/>).</summary>
    internal ShopData.ShopItemData? Postponed { get; set; }

    /// <summary>Raised with the product id when a purchase has failed or was cancelled.</summary>
    public static ref Action<string>? purchaseFailed => ref App.State<Events>().Failed;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public static InAppPurchase Instance => App.State<InAppPurchase>();

    /// <summary>Asks the player to confirm a purchase.</summary>
    /// <param name="way">The currency that a robot is sold for; none: all that the catalogue allows.</param>
    /// <param name="card">The robot whose special is sold, or which would be promoted.</param>
    /// <param name="title">Replaces the usual title; so does the message.</param>
    /// <param name="isOneTime">See <see cref="Offer.IsOneTime"/>.</param>
    /// <param name="showGain">Whether a level of the special has just been bought. Then the pop-up first shows what was gained.</param>
    public void ShowProductPurchasePopup(ShopData.ShopItemData item, ePurchaseType way = ePurchaseType.NONE, PlayerRobotCardInfo? card = null,
        string? title = null, string? message = null, bool isOneTime = false, bool showGain = false)
    {
        if (item is { FullGoldPrice: < 1, FullDigiPrice: < 1 })
        {
            Refuse(item.m_ProductID, "it has no price");
            return;
        }

        _title = title;
        _message = message;
        switch (item.m_ProductCategory)
        {
            case eProductCategory.SUPPORT_CARD:
                OfferSupportCard(item);
                break;
            case eProductCategory.ENERGY:
                OfferEnergy(item);
                break;
            case eProductCategory.GOLD_POINTS:
                OfferGold(item);
                break;
            case eProductCategory.ROBOT_CARD when isOneTime:
                OfferGuest(item);
                break;
            case eProductCategory.ROBOT_CARD:
                OfferRobot(item, card, way);
                break;
            case eProductCategory.PACK_DATA:
                OfferPack(item);
                break;
            case eProductCategory.SYNERGY_PACK:
                OfferSynergy(item);
                break;
            case eProductCategory.BUFF:
                OfferBuff(item);
                break;
            case eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK when card == null:
                Refuse(item.m_ProductID, "the robot of the special is missing");
                break;
            case eProductCategory.SP_UPGRADE:
                OfferUpgrade(item, card!, showGain);
                break;
            case eProductCategory.SP_UNLOCK:
                OfferUnlock(item, card!);
                break;
        }
    }

    /// <summary>"Double Dent is a prize."</summary>
    public static string PrizeText(eRobotCardName robot) => Texts.Say($"robot_prize_msg|{Texts.Of($"{robot}_name")}");

    /// <summary>Ends a purchase that is not possible. Nothing has been paid.</summary>
    internal static void Refuse(string productId, string why)
    {
        Log.Error($"{productId} cannot be bought: {why}");
        purchaseFailed?.Invoke(productId);
    }

    /// <summary>Refuses to sell robots that can only be won.</summary>
    static bool RefusePrize(string productId, IEnumerable<eRobotCardName> robots)
    {
        eRobotCardName prize = robots.FirstOrDefault(robot => !RobotVisibility.IsSold(robot), eRobotCardName.none);
        if (prize == eRobotCardName.none)
            return false;

        PopUpController.Instance.Tell("exclusive_text", PrizeText(prize));
        purchaseFailed?.Invoke(productId);
        return true;
    }

    /// <summary>Asks the player to confirm the sale of a robot's or a support card.</summary>
    public void ShowProductSellPopup(ShopData.ShopItemData item)
    {
        Current = new(item, Price.Of(item));
        PricedCard? card;
        string message;
        if (item.m_ProductCategory == eProductCategory.ROBOT_CARD)
        {
            card = CardMaker.RobotCard(RobotFace.Spare(item.Robot), null);
            message = Texts.Say($"robot_sell_msg|{Texts.Of(item.m_ItemName + "_name")}");
        }
        else
        {
            card = CardMaker.SupportCard(item.SupportCard, null, CardPrice.ToSell(item.m_ItemName, Saved.GetSupportCardQuantity(item.SupportCard)));
            message = Texts.Of("support_sell_msg");
        }

        if (card != null)
            PopUpController.Instance.ShowSellPopUp(new(Texts.Of("sell_title_text"), message)
            {
                Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: () => Checkout.Sell(item))],
                CanClose = true,
                Picture = card.Node,
            }, item.SellPrice);
    }

    sealed class Events
    {
        public Action<string>? Failed;
    }
}
