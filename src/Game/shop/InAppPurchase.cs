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
    /// <summary>What the last pop-up was about; null before the first one.</summary>
    public Offer? Current { get; internal set; }

    /// <summary>Raised with the product id when a purchase has failed or was cancelled.</summary>
    public static readonly Signal<string> Failed = new();

    static PlayerGameData Saved => PlayerGameData.Instance;

    public static InAppPurchase Instance => App.State<InAppPurchase>();

    /// <summary>Asks the player to confirm a purchase.</summary>
    /// <param name="way">The currency that a robot is sold for; none: all that the catalogue allows.</param>
    /// <param name="title">Replaces the usual title; so does the message.</param>
    public void ShowProductPurchasePopup(ShopData.ShopItemData item, ePurchaseType way = ePurchaseType.NONE, string? title = null, string? message = null)
    {
        if (!HasPrice(item) || AskFor(item, way) is not { } popUp)
            return;

        popUp = popUp with { Title = title ?? popUp.Title, Text = message ?? popUp.Text };
        if (item.m_ProductCategory == eProductCategory.PACK_DATA && !GachaSystem.IsCrate(item.Pack))
            PackPopUp.Offer(popUp, item.Pack);
        else if (item.m_ProductCategory == eProductCategory.ROBOT_CARD && message == null && !item.Robot.IsOwned)
            PurchasePopUp.ShowWithSkills(popUp, item.Robot);
        else
            PurchasePopUp.Show(popUp);
    }

    /// <summary>What the pop-up says. Null: the product cannot be bought.</summary>
    PopUpMessage? AskFor(ShopData.ShopItemData item, ePurchaseType way)
    {
        switch (item.m_ProductCategory)
        {
            case eProductCategory.SUPPORT_CARD:
                return AskForSupportCard(item);
            case eProductCategory.ENERGY:
                return Ask(new(item, Price.Of(item)), Texts.Of("add_puchase_msg"), PointsCard.Make(item.m_ItemName, Currency.Energy(item.m_iQuantity)));
            case eProductCategory.GOLD_POINTS:
                return Ask(new(item, Price.Of(item)), Texts.Of("buy_gold_coin_msg"), PointsCard.Make(PointsCard.Gold, Currency.Gold(item.m_iQuantity)));
            case eProductCategory.ROBOT_CARD:
                return AskForRobot(item, way);
            case eProductCategory.PACK_DATA:
                return AskForPack(item);
            case eProductCategory.SYNERGY_PACK:
                return AskForSynergy(item);
            case eProductCategory.BUFF:
                return AskForBuff(item);
            case eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK:
                Refuse(item.m_ProductID, "the robot of the special is missing");
                return null;
            default:
                return null;
        }
    }

    static bool HasPrice(ShopData.ShopItemData item)
    {
        if (item.FullGoldPrice > 0 || item.FullDigiPrice > 0)
            return true;

        Refuse(item.m_ProductID, "it has no price");
        return false;
    }

    /// <summary>"Double Dent is a prize."</summary>
    public static string PrizeText(eRobotCardName robot) => Texts.Say($"robot_prize_msg|{Texts.Of($"{robot}_name")}");

    /// <summary>Ends a purchase that is not possible. Nothing has been paid.</summary>
    internal static void Refuse(string productId, string why)
    {
        Log.Error($"{productId} cannot be bought: {why}");
        Failed.Send(productId);
    }

    /// <summary>Refuses to sell robots that can only be won.</summary>
    static bool RefusePrize(string productId, IEnumerable<eRobotCardName> robots)
    {
        eRobotCardName prize = robots.FirstOrDefault(robot => !RobotVisibility.IsSold(robot), eRobotCardName.none);
        if (prize == eRobotCardName.none)
            return false;

        PopUpController.Tell("exclusive_text", PrizeText(prize));
        Failed.Send(productId);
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
            card = CardMaker.SupportCard(item.SupportCard, null, CardPrice.ToSell(item, item.SupportCard.Copies));
            message = Texts.Of("support_sell_msg");
        }

        if (card == null)
            return;

        PopUpMessage question = new(Texts.Of("sell_title_text"), message)
        {
            Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: () => Checkout.Sell(item))],
            CanClose = true,
            Picture = card.Node,
        };
        Node body = PopUpController.Show("SellPopUp", question);
        body.Write("pop5Msg1", question.Text);
        body.Write("coin_value", Currency.DigiPoints(item.SellPrice));
    }
}
