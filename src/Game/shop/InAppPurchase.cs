using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>
/// The pop-ups in which everything is bought and sold: they ask for a confirmation. <see cref="Payment"/> takes the answer.
/// What it costs is in <see cref="Rules.Price"/>, what a purchase changes in <see cref="Checkout"/>.
/// <code>
/// InAppPurchase.ShowProductPurchasePopup(item);
/// </code>
/// </summary>
public sealed class InAppPurchase
{
    /// <summary>For other people's scripts: what the last pop-up was about.</summary>
    public Offer? Current { get; set; }

    /// <summary>Raised with the product when a purchase has failed or was cancelled.</summary>
    public static readonly Signal<ShopItemData> Failed = new();

    public static InAppPurchase Instance => App.State<InAppPurchase>();

    /// <summary>Asks the player to confirm a purchase.</summary>
    /// <param name="way">The currency that a robot is sold for; none: all that the catalogue allows.</param>
    /// <param name="title">Replaces the usual title; so does the message.</param>
    public static void ShowProductPurchasePopup(ShopItemData item, ePurchaseType way = ePurchaseType.NONE, string? title = null, string? message = null)
    {
        if (item.Special != null)
        {
            Refuse(item, "the robot of the special is missing");
            return;
        }
        if (!HasPrice(item) || AskFor(item, way) is not { } popUp)
            return;

        popUp = popUp with { Title = title ?? popUp.Title, Text = message ?? popUp.Text };
        if (item.Thing is ePackCardID pack && !GachaSystem.IsCrate(pack))
            PackPopUp.Offer(popUp, pack);
        else if (item.Gift.Kind == eRewardTypes.RobotCard && message == null && !item.Robot.IsOwned)
            PurchasePopUp.ShowWithSkills(popUp, item.Robot);
        else
            PurchasePopUp.Show(popUp);
    }

    /// <summary>The question and the picture for each kind of product. Null: this one cannot be bought.</summary>
    static PopUpMessage? AskFor(ShopItemData item, ePurchaseType way) => item.m_ProductCategory switch
    {
        eProductCategory.ROBOT_CARD => AskForRobot(item, way),
        eProductCategory.SUPPORT_CARD => AskForSupportCard(item),
        eProductCategory.BUFF => AskForBuff(item),
        eProductCategory.PACK_DATA => AskForPack(item),
        eProductCategory.SYNERGY_PACK => SynergyOffer.Ask(item),
        eProductCategory.ENERGY => Ask(new(item), Texts.Of("add_puchase_msg"), PointsCard.Make(item.m_ItemName, item.Gift.Name)),
        eProductCategory.GOLD_POINTS => Ask(new(item), Texts.Of("buy_gold_coin_msg"), PointsCard.Make(eRewardTypes.GoldPoint, item.m_iQuantity)),
        _ => null,
    };

    static PopUpMessage? AskForSupportCard(ShopItemData item)
    {
        eSupportCardID id = item.SupportCard;
        if (id.Info is not { } card)
        {
            Refuse(item, "the support card is unknown");
            return null;
        }

        bool isWaiting = !card.IsForAll && !card.Robot.IsOwned;
        string hint = "add_puchase_msg";
        if (isWaiting)
            hint = "supportcard_norobot_msg";
        else if (id.IsOwned)
            hint = "supportcard_no_use_msg";
        Node? image = CardMaker.SupportCard(id, null).Untouchable()?.Node;
        return Ask(new(item), $"{SupportCardDetails.Effect(card)}\n\n{Texts.Of(hint)}", image);
    }

    static PopUpMessage? AskForRobot(ShopItemData item, ePurchaseType way)
    {
        eRobotCardName robot = item.Robot;
        if (RefusePrize(item, [robot]))
            return null;

        bool isOpen = way == ePurchaseType.NONE;
        Node image = CardMaker.RobotCard(isOpen ? RobotFace.ForSale(robot) : RobotFace.Plain(robot), null).Node;
        return Ask(new(item), WorthOfCopy(robot), image, isOpen ? null : [way]);
    }

    /// <summary>Offers another card of a robot, which promotes it at once.</summary>
    public static void OfferPromotion(PlayerRobotCardInfo robot)
    {
        if (ShopData.Find(robot.m_eRobotName) is not { } item || !HasPrice(item))
            return;

        RobotFace face = RobotFace.ForSale(robot.m_eRobotName) with { Strength = robot.CurrentAPS, Level = robot.CurrentLevel };
        string message = Texts.Say($"rankup_description|{robot.RobotDisplayName.ToUpperInvariant()}");
        PopUpMessage offer = Ask(new(item, robot), message, CardMaker.RobotCard(face, null).Node);
        PurchasePopUp.ShowWithPromotion(offer with { Title = Texts.Capitals("promote_text") }, robot);
    }

    static string WorthOfCopy(eRobotCardName robot)
    {
        if (!robot.IsOwned)
            return Texts.Of("add_puchase_msg");

        return IsAtTheTop(robot) ? Texts.Of("robotcard_no_use_msg") : Texts.Say($"robotcard_copy_msg|{robot.Name}");
    }

    /// <summary>Whether another card of the robot would be useless, because the spare ones are enough for the highest rank.</summary>
    static bool IsAtTheTop(eRobotCardName robot) =>
        robot.Card is { } owned && robot.Copies > eRobotRanks.Elite5 - owned.RobotRank;

    /// <summary>Offers the robot that the player has borrowed for an exhibition, at a discount. Nobody is offered what they cannot pay.</summary>
    public static void OfferGuest(ShopItemData item)
    {
        eRobotCardName robot = item.Robot;
        int percent = Balance.GuestDiscount(robot.Info.cardType);
        Price price = Price.OfGuest(item, percent);
        Offer guest = new(item, price, IsOneTime: true);
        ePurchaseType[] ways = [.. Offer.Currencies.Where(guest.CanPay)];
        if (ways.Length == 0)
            return;

        string message = string.Format(Texts.Of("daily_exhibition_onetimeoffer_text"), percent, robot.Name);
        Node image = CardMaker.RobotCard(RobotFace.Plain(robot), null).Node;
        PopUpMessage offer = Ask(guest, message, image, ways);
        PurchasePopUp.Show(offer with { Title = Texts.Of("daily_exhibition_onetimeoffer_heading"), IsUnasked = true });
    }

    static PopUpMessage AskForPack(ShopItemData item)
    {
        Node image = CardMaker.PackCard(item.Pack, null).Node;
        string message = Texts.Of("add_puchase_msg");
        if (GachaSystem.IsCrate(item.Pack))
            message = $"{message}\n{GachaSystem.Instance.ContentsOf(item.Pack)}".TrimEnd('\n');
        return Ask(new(item), message, image);
    }

    static PopUpMessage AskForBuff(ShopItemData item)
    {
        eBuffs buff = item.Buff;
        string name = Texts.Of($"{buff}_title");
        string effect = Texts.Say(buff.Info!.Term);
        Node? image = CardMaker.BuffCard(buff, null).Untouchable()?.Node;
        return Ask(new(item), $"{Currency.GoldColour}{name}[-]\n{effect}", image);
    }

    /// <param name="ways">How the player may pay; none: in each currency that has a price.</param>
    internal static PopUpMessage Ask(Offer offer, string? message, Node? image, ePurchaseType[]? ways = null)
    {
        Instance.Current = offer;
        ways ??= offer.WaysToPay;
        return new(Texts.Of("confirm_puchase_text"), message)
        {
            Note = Missing(offer.Price, ways),
            Buttons = [.. ways.Select(way => ButtonFor(offer, way))],
            Prices = PriceStructure.Of(offer.Price, ways),
            Picture = image,
            CanClose = true,
            Closed = () => Payment.End(offer, ePurchaseType.NONE),
        };
    }

    /// <summary>If the player has too little of the button's currency, it offers to get more.</summary>
    static PopUpButton ButtonFor(Offer offer, ePurchaseType way)
    {
        string text = "buy_text";
        if (way == ePurchaseType.FREE)
            text = "free_text";
        else if (offer.Price.IsShort(way))
            text = "add_text";
        return new(Texts.Capitals(text), IsMain: way == offer.BestWay, way, Press: () => Payment.End(offer, way));
    }

    /// <summary>If the player has too few gold points, says so, and whether digi points are missing, too.</summary>
    static string? Missing(Price price, ePurchaseType[] ways)
    {
        if (!ways.Contains(ePurchaseType.GOLD_POINTS) || !price.IsShort(ePurchaseType.GOLD_POINTS))
            return null;

        bool isDigiShort = ways.Contains(ePurchaseType.DIGI_POINTS) && price.IsShort(ePurchaseType.DIGI_POINTS);
        string message = Texts.Of("low_gold_coin_msg");
        if (isDigiShort)
            message += $" {Texts.Of("ui_low_digi_too")}";
        return $"{Currency.GoldColour}{message}[-]";
    }

    static bool HasPrice(ShopItemData item)
    {
        if (item.FullGoldPrice > 0 || item.FullDigiPrice > 0 || item.m_ProductCategory == eProductCategory.SYNERGY_PACK)
            return true;

        Refuse(item, "it has no price");
        return false;
    }

    /// <summary>"Double Dent is a prize."</summary>
    public static string PrizeText(eRobotCardName robot) => Texts.Say($"robot_prize_msg|{robot.Name}");

    /// <summary>Ends a purchase that is not possible. Nothing has been paid.</summary>
    internal static void Refuse(ShopItemData item, string why)
    {
        Log.Error($"{item.m_ItemName} cannot be bought: {why}");
        Failed.Send(item);
    }

    /// <summary>Refuses to sell robots that can only be won.</summary>
    internal static bool RefusePrize(ShopItemData item, IEnumerable<eRobotCardName> robots)
    {
        eRobotCardName prize = robots.FirstOrDefault(robot => !RobotVisibility.IsSold(robot), eRobotCardName.none);
        if (prize == eRobotCardName.none)
            return false;

        PopUpController.Tell("exclusive_text", PrizeText(prize));
        Failed.Send(item);
        return true;
    }

    /// <summary>Asks the player to confirm the sale of a robot's or a support card.</summary>
    public static void ShowProductSellPopup(ShopItemData item)
    {
        Instance.Current = new(item);
        PricedCard? card;
        string message;
        if (item.Gift.Kind == eRewardTypes.RobotCard)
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
