using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>The pop-up's text for each kind of product, and the buttons that pay for it.</content>
public sealed partial class InAppPurchase
{
    const float CardScale = 0.7f;
    const int CardStep = 20, CardDrop = 30;

    const string AllLevels = "full_sp_upgrade_title", OneLevel = "only_upgrade_txt";       // what gold and digi points buy of a special

    static readonly ePurchaseType[] Currencies = [ePurchaseType.GOLD_POINTS, ePurchaseType.DIGI_POINTS];

    static Wallet Purse => Wallet.Instance;

    PopUpMessage? AskForSupportCard(ShopItemData item)
    {
        eSupportCardID id = item.SupportCard;
        if (id.Info is not { } card)
        {
            Refuse(item.m_ProductID, "the support card is unknown");
            return null;
        }

        bool isWaiting = !card.IsForAll && !card.Robot.IsOwned;
        string hint = "add_puchase_msg";
        if (isWaiting)
            hint = "supportcard_norobot_msg";
        else if (id.IsOwned)
            hint = "supportcard_no_use_msg";
        Node? image = CardMaker.SupportCard(id, null).Untouchable()?.Node;
        return Ask(new(item, Price.Of(item)), $"{SupportCardDetails.Effect(card)}\n\n{Texts.Of(hint)}", image);
    }

    PopUpMessage? AskForRobot(ShopItemData item, ePurchaseType way)
    {
        eRobotCardName robot = item.Robot;
        if (RefusePrize(item.m_ProductID, [robot]))
            return null;

        bool isOpen = way == ePurchaseType.NONE;
        Node image = CardMaker.RobotCard(isOpen ? RobotFace.ForSale(robot) : RobotFace.Plain(robot), null).Node;
        return Ask(new(item, Price.Of(item)), WorthOfCopy(robot), image, isOpen ? null : [way]);
    }

    /// <summary>Offers another card of a robot, which promotes it at once.</summary>
    public void OfferPromotion(PlayerRobotCardInfo robot)
    {
        if (ShopData.Find(robot.m_eRobotName) is not { } item || !HasPrice(item))
            return;

        RobotFace face = RobotFace.ForSale(robot.m_eRobotName) with { Strength = robot.CurrentAPS, Level = robot.CurrentLevel };
        string message = Texts.Say($"rankup_description|{robot.RobotDisplayName.ToUpperInvariant()}");
        PopUpMessage offer = Ask(new(item, Price.Of(item), robot), message, CardMaker.RobotCard(face, null).Node);
        PurchasePopUp.ShowWithPromotion(offer with { Title = Texts.Capitals("promote_text") }, robot);
    }

    static string WorthOfCopy(eRobotCardName robot)
    {
        if (!robot.IsOwned)
            return Texts.Of("add_puchase_msg");

        return IsAtTheTop(robot) ? Texts.Of("robotcard_no_use_msg") : Texts.Say($"robotcard_copy_msg|{Texts.Of($"{robot}_name")}");
    }

    /// <summary>Whether another card of the robot would be useless, because the spare ones are enough for the highest rank.</summary>
    static bool IsAtTheTop(eRobotCardName robot) =>
        robot.Card is { } owned && robot.Copies > eRobotRanks.Elite5 - owned.RobotRank;

    /// <summary>Offers the robot that the player has borrowed for an exhibition, at a discount. Nobody is offered what they cannot pay.</summary>
    public void OfferGuest(ShopItemData item)
    {
        eRobotCardName robot = item.Robot;
        int percent = Balance.GuestDiscount(RobotCatalogue.Instance[robot].cardType);
        Price price = Price.OfGuest(item, percent);
        ePurchaseType[] ways = [.. Currencies.Where(way => price.In(way).ToPay > 0 && !IsShort(price, way))];
        if (ways.Length == 0)
            return;

        string message = string.Format(Texts.Of("daily_exhibition_onetimeoffer_text"), percent, Texts.Of($"{robot}_name"));
        Node image = CardMaker.RobotCard(RobotFace.Plain(robot), null).Node;
        PopUpMessage offer = Ask(new(item, price, IsOneTime: true), message, image, ways);
        PurchasePopUp.Show(offer with { Title = Texts.Of("daily_exhibition_onetimeoffer_heading"), IsUnasked = true });
    }

    PopUpMessage AskForPack(ShopItemData item)
    {
        Node image = CardMaker.PackCard(item.Pack, null).Node;
        string message = Texts.Of("add_puchase_msg");
        if (GachaSystem.IsCrate(item.Pack))
            message = $"{message}\n{GachaSystem.Instance.ContentsOf(item.Pack)}".TrimEnd('\n');
        return Ask(new(item, Price.Of(item)), message, image);
    }

    PopUpMessage AskForBuff(ShopItemData item)
    {
        eBuffs buff = item.Buff;
        string name = Texts.Of($"{buff}_title");
        string effect = Texts.Say(BuffSystem.Instance.BuffInfoList[buff].Term);
        Node? image = CardMaker.BuffCard(buff, null).Untouchable()?.Node;
        return Ask(new(item, Price.OfBuff(item)), $"{Currency.GoldColour}{name}[-]\n{effect}", image);
    }

    /// <param name="ways">How the player may pay; none: in each currency that has a price.</param>
    PopUpMessage Ask(Offer offer, string? message, Node? image, ePurchaseType[]? ways = null)
    {
        Current = offer;
        ways ??= WaysToPay(offer);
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

    /// <summary>Each currency that has a price. What is worth no more than a reel may pay is also sold for a reel.</summary>
    static ePurchaseType[] WaysToPay(Offer offer)
    {
        ePurchaseType[] ways = [.. Currencies.Where(way => offer.Price.In(way).Full > 0)];
        if (ways.Length < Currencies.Length || offer.Reel is not { } reel)
            return ways;

        bool isFree = Reels.AreOffered(reel) && FreeOffers.IsAllowed(eRewardTypes.DigiPoint, offer.Price.Digi.ToPay);
        return isFree ? [.. ways, ePurchaseType.FREE] : ways;
    }

    /// <summary>If the player has too little of the button's currency, it offers to get more.</summary>
    static PopUpButton ButtonFor(Offer offer, ePurchaseType way)
    {
        string text = "buy_text";
        if (way == ePurchaseType.FREE)
            text = "free_text";
        else if (IsShort(offer.Price, way))
            text = "add_text";
        return new(Texts.Capitals(text), IsMain: way == Best(offer.Price), way, Press: () => Payment.End(offer, way));
    }

    static bool IsShort(Price price, ePurchaseType way) => way switch
    {
        ePurchaseType.GOLD_POINTS => Purse.GoldPoint < price.Gold.ToPay,
        ePurchaseType.DIGI_POINTS => Purse.DigiPoint < price.Digi.ToPay,
        _ => false,
    };

    /// <summary>The best way to pay: digi points are earned in every fight, gold points are rare, and a reel takes time.</summary>
    static ePurchaseType Best(Price price)
    {
        if (price.Digi.ToPay > 0 && !IsShort(price, ePurchaseType.DIGI_POINTS))
            return ePurchaseType.DIGI_POINTS;

        if (price.Gold.ToPay > 0 && !IsShort(price, ePurchaseType.GOLD_POINTS))
            return ePurchaseType.GOLD_POINTS;

        return ePurchaseType.FREE;
    }

    /// <summary>If the player has too few gold points, says so, and whether digi points are missing, too.</summary>
    static string? Missing(Price price, ePurchaseType[] ways)
    {
        if (!ways.Contains(ePurchaseType.GOLD_POINTS) || !IsShort(price, ePurchaseType.GOLD_POINTS))
            return null;

        bool isDigiShort = ways.Contains(ePurchaseType.DIGI_POINTS) && IsShort(price, ePurchaseType.DIGI_POINTS);
        string message = Texts.Of("low_gold_coin_msg");
        if (isDigiShort)
            message += $" {Texts.Of("ui_low_digi_too")}";
        return $"{Currency.GoldColour}{message}[-]";
    }


    // offers to upgrade a special, or to unlock it early

    /// <param name="showGain">Whether a level has just been bought. Then the pop-up first shows what was gained.</param>
    public void OfferSpecial(ShopItemData item, PlayerRobotCardInfo robot, bool showGain = false)
    {
        if (item.m_ProductCategory == eProductCategory.SP_UNLOCK)
            OfferUnlock(item, robot);
        else
            OfferUpgrade(item, robot, showGain);
    }

    void OfferUpgrade(ShopItemData item, PlayerRobotCardInfo card, bool showGain)
    {
        int special = (int)item.Special!;
        Node image = SpecialCard(item, card, special);
        SpecialPopUp popUp = new(card, item);
        if (card.m_objSpecialPower.GetDamageLevel(special) >= SpecialPowerData.MaxDamageLevel)
        {
            popUp.TellComplete(new() { Picture = image, CanClose = true }, showGain);
            return;
        }

        PopUpMessage offer = Ask(new(item, Price.OfUpgrade(item, card, special), card), message: null, image);
        bool isGoldShort = offer.Note != null;
        popUp.Offer(offer with
        {
            Note = isGoldShort ? Texts.Say($"ui_labelled|{Texts.Of(AllLevels)}|{offer.Note}") : null,
            Buttons = [.. offer.Buttons.Select(NameLevels)],
        }, showGain);

        // how many levels the button buys, unless it leads to more gold
        PopUpButton NameLevels(PopUpButton button)
        {
            if (button.PaysWith == ePurchaseType.DIGI_POINTS)
                return button with { Text = Texts.Capitals(OneLevel) };

            return isGoldShort ? button : button with { Text = Texts.Capitals(AllLevels) };
        }
    }

    static Node SpecialCard(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Node image = Content.MakePart("screens/parts/SpUpgradeCard");
        image.Find<Label>("sp_no").Text = $"{special + 1}";
        image.Find<Label>("sp_name").Text = Title(card, special);
        image.Find<Label>("robot_name").Text = item.IsForAllLevels
            ? Texts.Say($"special_assault_text|{special + 1}") : Texts.Capitals($"{card.m_eRobotName}_name");
        return image;
    }

    void OfferUnlock(ShopItemData item, PlayerRobotCardInfo card)
    {
        int special = (int)item.Special!;
        int number = special + 1;
        string robot = Texts.Capitals($"{card.m_eRobotName}_name");
        string title = Texts.Say($"unlock_sp_title|{number}");
        string message = Texts.Say($"unlock_sp_msg|{number}|{robot}|{Title(card, special)}");
        PurchasePopUp.Show(Ask(new(item, Price.OfOpening(item, card), card), message, Content.Make("screens/parts/OrlyneImage")) with { Title = title });
    }

    static string Title(PlayerRobotCardInfo card, int special) => Texts.Of($"{card.m_eRobotName}_sp{special + 1}_title");


    // the robots of a synergy, sold together

    /// <summary>Only sells the robots that the player lacks.</summary>
    PopUpMessage? AskForSynergy(ShopItemData pack)
    {
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(pack.Synergy)?.robotList ?? [];
        List<eRobotCardName> sold = robots.FindAll(robot => !robot.IsOwned);
        if (sold.Count == 0)
        {
            PopUpController.Note($"{pack.m_ItemName}_text", Texts.Of("synergy_complete_msg"));
            Failed.Send(pack.m_ProductID);
            return null;
        }

        if (RefusePrize(pack.m_ProductID, sold))
            return null;

        IEnumerable<ShopItemData?> found = sold.Select(robot => ShopData.Find(robot));
        List<ShopItemData> items = [.. found.OfType<ShopItemData>()];
        if (items.Count < sold.Count)
        {
            Refuse(pack.m_ProductID, "one of its robots is not in the catalogue");
            return null;
        }

        string question = Texts.Of(sold.Count > 1 ? "synergy_buy_popup_description" : "add_puchase_msg");
        return Ask(new(pack, Price.Together(pack, items)) { SynergyRobots = sold }, question, GroupPicture(sold));
    }

    /// <summary>The cards of the robots side by side, each a little lower and in front of the last.</summary>
    static Node GroupPicture(List<eRobotCardName> robots)
    {
        Node group = new("synergyHolder");
        int depth = PopUpController.Instance.Node.Own<Panel>().Depth;
        for (int i = 0; i < robots.Count; i++)
        {
            Node holder = new($"robotHolder_{i}", group) { Position = Place(i, robots.Count), Scale = new(CardScale, CardScale, 1) };
            holder.Add<Panel>().Depth = depth + i + 1;
            CardMaker.RobotCard(RobotFace.Plain(robots[i]), holder);
        }
        return group;
    }

    static Vector3 Place(int card, int cards) => cards switch
    {
        1 => Vector3.Zero,
        2 => new Vector3(CardStep, -CardDrop, 0) * (card == 0 ? -1 : 1),
        _ => new(CardStep * (card - 1), CardDrop * (1 - card), 0),
    };
}
