using static Clankdown.Game.PopUpController;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>The pop-up's text for each kind of product, and the buttons that pay for it.</content>
public sealed partial class InAppPurchase
{
    static Wallet Purse => Saved.m_Wallet;

    void OfferSupportCard(ShopItemData item, string? title, string? message)
    {
        eSupportCardID id = Strings.ParseEnum(eSupportCardID.None, item.m_ItemName);
        if (SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } card)
        {
            Refuse(item.m_ProductID, "the support card is unknown");
            return;
        }

        bool isWaiting = !SupportCardDetails.IsForAll(card) && Saved.GetRobotCardQuantity(card.m_RobotNameList[0]) == 0;
        string hint = isWaiting ? "supportcard_norobot_msg" : SupportCardInfo.Instance.IsPlayerHaveThisCard(id) ? "supportcard_no_use_msg" : "add_puchase_msg";
        Show(title, message ?? $"{SupportCardDetails.Effect(card)}\n\n{Texts.Of(hint)}", PayButtons("power_card_free_button", Reels.SupportCard),
            CardMaker.SupportCard(id, null, eCardType.FIGHT_REWARD)?.Node);
    }

    void OfferEnergy(ShopItemData item, string? title, string? message) =>
        Show(title, message ?? Texts.Of("add_puchase_msg"), PayButtons(), PointsCard.Make(item.m_ItemName, Currency.Energy(item.m_iQuantity)));

    void OfferGold(ShopItemData item, string? title, string? message) =>
        Show(title, message ?? Texts.Of("buy_gold_coin_msg"), PayButtons(), PointsCard.Make(PointsCard.Gold, Currency.Gold(item.m_iQuantity)));

    void OfferRobot(ShopItemData item, ePurchaseType way, string? title, string? message)
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, item.m_ItemName);
        if (RefusePrize(item.m_ProductID, [robot]))
            return;

        bool isOpen = way == ePurchaseType.NONE;
        RobotCardHandler? card = CardMaker.BasicRobotCard(robot, null, isOpen ? eCardType.Basic : eCardType.POPUP);
        if (Current!.IsPromotion)
            card?.ShowStrength(Current.Robot!);
        Show(title, message ?? WorthOfCopy(robot), isOpen ? PayButtons() : PayWith(way), card?.Node);
        if (message == null && Saved.GetRobotCardQuantity(robot) == 0)
            PopUpController.Instance.ShowSkills(robot);
    }

    static string WorthOfCopy(eRobotCardName robot)
    {
        if (Saved.GetRobotCardQuantity(robot) == 0)
            return Texts.Of("add_puchase_msg");

        return IsAtTheTop(robot) ? Texts.Of("robotcard_no_use_msg") : Texts.Say($"robotcard_copy_msg|{Texts.Of($"{robot}_name")}");
    }

    /// <summary>Whether another card of the robot would be useless, because the spare ones are enough for the highest rank.</summary>
    static bool IsAtTheTop(eRobotCardName robot) =>
        Garage.Instance.Find(robot) is { } owned && Saved.GetRobotCardQuantity(robot) > eRobotRanks.Elite5 - owned.RobotRank;

    /// <summary>Offers the robot that the player has borrowed for an exhibition: at a discount, and only once.</summary>
    void OfferGuest(ShopItemData item, string? title, string? message)
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, item.m_ItemName);
        int percent = Strings.ToInt(GameVariables.Get($"exhi_{RobotCatalogue.Instance.Find(robot)?.cardType}_robo_discount"));
        Price = Price.OfGuest(item, percent);
        Show(title ?? Texts.Of("daily_exhibition_onetimeoffer_heading"),
            message ?? string.Format(Texts.Of("daily_exhibition_onetimeoffer_text"), percent, Texts.Of($"{robot}_name")),
            PayButtons(), CardMaker.BasicRobotCard(robot, null, eCardType.POPUP)?.Node);
        PopUpController.Instance.ShowOneTimeDealTag();
    }

    void OfferPack(ShopItemData item, string? title, string? message)
    {
        ePackCardID pack = Strings.ParseEnum(ePackCardID.None, item.m_ItemName);
        Node? image = CardMaker.PackCard(pack, null, eCardType.POPUP)?.Node;
        message ??= Texts.Of("add_puchase_msg");
        if (GachaSystem.IsCrate(pack))
            Show(title, $"{message}\n{Chances(pack)}".TrimEnd('\n'), PayButtons(), image);
        else
            PopUpController.Instance.ShowCustomPackPurchasePopUp(Ask(title, message, PayButtons(), image), item.m_ProductID);
    }

    /// <summary>What a crate may contain. A game variable may have another text.</summary>
    static string Chances(ePackCardID pack)
    {
        string? description = GameVariables.Get($"{pack}_description".ToLowerInvariant())?.Trim();
        return string.IsNullOrEmpty(description) ? Texts.Of(GachaSystem.ContentTerm(pack)) : description;
    }

    void OfferBuff(ShopItemData item, string? title, string? message)
    {
        eBuffs buff = Strings.ParseEnum(eBuffs.NONE, item.m_ItemName);
        Price = Price.OfBuff(item);
        Show(title, message ?? $"{Currency.GoldColour}{Texts.Of($"{buff}_title")}[-]\n{Texts.Of($"{buff}_desc")}",
            PayButtons("mod_card_free_button", Reels.Buff), CardMaker.BuffCard(buff, null, eCardType.POPUP)?.Node);
    }

    void Show(string? title, string message, Buttons buttons, Node? image, float scale = PopUpController.CardScale)
    {
        PopUpMessage offer = Ask(title, message, buttons, image);
        PopUpController.Instance.ShowPurchasePopUp(offer, offer.Write(Price), scale);
    }

    PopUpMessage Ask(string? title, string? message, Buttons buttons, Node? image) => new(title ?? Texts.Of("confirm_puchase_text"), message)
    {
        Note = buttons.Note,
        Buttons = [.. buttons.All.Select(button => button with { Press = () => Payment.End(Current!, button.PaysWith) })],
        Picture = image,
        CanClose = true,
        Closed = () => Payment.End(Current!, ePurchaseType.NONE),
    };

    /// <param name="Note">The text above the buttons.</param>
    sealed record Buttons(PopUpButton[] All, string? Note = null);

    /// <summary>One button for each currency that buys the product. If it is worth no more than a reel may pay, a third button plays a reel.</summary>
    Buttons PayButtons(string? freeSwitch = null, string placement = "")
    {
        List<ePurchaseType> ways = [];
        if (Price.Gold.Full > 0)
            ways.Add(ePurchaseType.GOLD_POINTS);
        if (Price.Digi.Full > 0)
            ways.Add(ePurchaseType.DIGI_POINTS);
        if (ways.Count == 2 && freeSwitch != null && Reels.AreOffered(placement, freeSwitch)
            && PlayerGameData.IsValidReward(eRewardTypes.DigiPoint, Price.Digi.ToPay))
            ways.Add(ePurchaseType.FREE);
        return PayWith([.. ways]);
    }

    Buttons PayWith(params ePurchaseType[] ways) =>
        new([.. ways.Select(ButtonFor)], ways.Contains(ePurchaseType.GOLD_POINTS) && IsShort(ePurchaseType.GOLD_POINTS) ? $"{Currency.GoldColour}{Missing(ways)}[-]" : null);

    /// <summary>If the player has too little of the button's currency, it offers to get more.</summary>
    PopUpButton ButtonFor(ePurchaseType way)
    {
        string text = way == ePurchaseType.FREE ? "free_text" : IsShort(way) ? "add_text" : "buy_text";
        return new(Texts.Capitals(text), way == Best ? ButtonStates.HIGHLIGHTED : ButtonStates.NORMAL, way);
    }

    bool IsShort(ePurchaseType way) => way switch
    {
        ePurchaseType.GOLD_POINTS => Purse.GoldPoint < Price.Gold.ToPay,
        ePurchaseType.DIGI_POINTS => Purse.DigiPoint < Price.Digi.ToPay,
        _ => false,
    };

    /// <summary>The best way to pay: digi points are earned in every fight, gold points are rare, and a reel takes time.</summary>
    ePurchaseType Best =>
        Price.Digi.ToPay > 0 && Purse.DigiPoint >= Price.Digi.ToPay ? ePurchaseType.DIGI_POINTS
        : Price.Gold.ToPay > 0 && Purse.GoldPoint >= Price.Gold.ToPay ? ePurchaseType.GOLD_POINTS
        : ePurchaseType.FREE;

    /// <summary>Says that the player has too few gold points, and too few digi points if the item can also be paid with those.</summary>
    string Missing(ePurchaseType[] ways)
    {
        bool isDigiShort = ways.Contains(ePurchaseType.DIGI_POINTS) && IsShort(ePurchaseType.DIGI_POINTS);
        return Texts.Of("low_gold_coin_msg") + (isDigiShort ? $" {Texts.Of("ui_low_digi_too")}" : "");
    }
}
