using System.Numerics;
using static Clankdown.Game.PopUpController;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>The pop-up's text for each kind of product, and the buttons that pay for it.</content>
public sealed partial class InAppPurchase
{
    const float CardScale = 0.7f;
    const int CardStep = 20, CardDrop = 30;

    /// <summary>Gold buys all levels at once, digi points one.</summary>
    static readonly string[] UpgradeTerms = ["full_sp_upgrade_title", "only_upgrade_txt"];

    static Wallet Purse => Saved.m_Wallet;

    void OfferSupportCard(ShopItemData item, string? title, string? message)
    {
        eSupportCardID id = item.SupportCard;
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
        eRobotCardName robot = item.Robot;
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
        eRobotCardName robot = item.Robot;
        int percent = Strings.ToInt(GameVariables.Get($"exhi_{RobotCatalogue.Instance.Find(robot)?.cardType}_robo_discount"));
        Price = Price.OfGuest(item, percent);
        Show(title ?? Texts.Of("daily_exhibition_onetimeoffer_heading"),
            message ?? string.Format(Texts.Of("daily_exhibition_onetimeoffer_text"), percent, Texts.Of($"{robot}_name")),
            PayButtons(), CardMaker.BasicRobotCard(robot, null, eCardType.POPUP)?.Node);
        PopUpController.Instance.ShowOneTimeDealTag();
    }

    void OfferPack(ShopItemData item, string? title, string? message)
    {
        ePackCardID pack = item.Pack;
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
        eBuffs buff = item.Buff;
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


    // offers to upgrade a special, or to unlock it early

    void OfferUpgrade(ShopItemData item, PlayerRobotCardInfo card, string? payload)
    {
        int special = (int)item.Special!;
        Node image = SpecialCard(item, card, special);
        int level = card.m_objSpecialPower.GetDamageLevel(special);
        if (level >= SpecialPowerData.MaxDamageLevel)
        {
            PopUpController.Instance.ShowSpUpgradeCompletePopUp(image, item.m_ProductID, payload, card, special);
            return;
        }

        Price = Price.OfUpgrade(item, card, special);
        PopUpController.Instance.ShowSpUpgradePurchasePopUp(Ask(title: null, message: null, NameLevels(PayButtons()), image), item.m_ProductID, payload, card, special);
    }

    /// <summary>Says on the buttons how many levels each buys. If the first one leads to more gold instead, the note says it.</summary>
    static Buttons NameLevels(Buttons buttons)
    {
        PopUpButton[] named = [.. buttons.All.Zip(UpgradeTerms, (button, term) => button with { Text = Texts.Capitals(term) })];
        return buttons.Note == null
            ? new(named)
            : new([.. buttons.All.Take(1), .. named.Skip(1)], Texts.Say($"ui_labelled|{Texts.Of(UpgradeTerms[0])}|{buttons.Note}"));
    }

    static Node SpecialCard(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Node image = Content.MakePart("Prefabs/SpUpgradeCard");
        image.Find<Label>("sp_no").Text = $"{special + 1}";
        image.Find<Label>("sp_name").Text = Title(card, special);
        image.Find<Label>("robot_name").Text = item.IsForAllLevels
            ? Texts.Of("special_assault_text").Replace("*", $"{special + 1}") : Texts.Capitals($"{card.m_eRobotName}_name");
        return image;
    }

    void OfferUnlock(ShopItemData item, PlayerRobotCardInfo card, string? title, string? message)
    {
        int special = (int)item.Special!;
        string number = $"{special + 1}";
        Price = Price.OfOpening(item, card);
        Show(title ?? Texts.Of("unlock_sp_title").Replace("*", number),
            message ?? Texts.Of("unlock_sp_msg").Replace("*", number).Replace("_", Title(card, special)).Replace("~", Texts.Capitals($"{card.m_eRobotName}_name")),
            PayButtons(), Content.Make("Prefabs/OrlyneImage"), scale: 1);
    }

    static string Title(PlayerRobotCardInfo card, int special) => Texts.Of($"{card.m_eRobotName}_sp{special + 1}_title");


    // the robots of a synergy, sold together

    /// <summary>The shop sells all robots of a synergy, other screens those that the player lacks.</summary>
    void OfferSynergy(ShopItemData pack, string? title, string? message)
    {
        bool isWhole = MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.SHOP_SCREEN;
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(pack.Synergy)?.robotList ?? [];
        List<eRobotCardName> sold = [.. robots.Where(robot => isWhole || Saved.GetRobotCardQuantity(robot) == 0)];
        if (sold.Count == 0)
        {
            PopUpController.Instance.Note($"{pack.m_ItemName}_text", Texts.Of("synergy_complete_msg"));
            purchaseFailed?.Invoke(pack.m_ProductID);
            return;
        }

        if (RefusePrize(pack.m_ProductID, sold))
            return;

        List<ShopItemData> items = [.. sold.Select(robot => ShopData.Instance.GetItemDataFromItemName($"{robot}")).OfType<ShopItemData>()];
        if (items.Count < sold.Count)
        {
            Refuse(pack.m_ProductID, "one of its robots is not in the catalogue");
            return;
        }

        Current = Current! with { Price = Price.Together(pack, items), SynergyRobots = sold };
        Show(title, message ?? WorthOfGroup(sold, items), PayButtons(), GroupPicture(sold));
    }

    /// <summary>Explains which robots the player already has, what another card of them is good for, and what a single missing one would cost.</summary>
    static string WorthOfGroup(List<eRobotCardName> robots, List<ShopItemData> items)
    {
        ILookup<bool, eRobotCardName> areOwned = robots.ToLookup(robot => Saved.GetRobotCardQuantity(robot) > 0);
        string question = Texts.Of(robots.Count > 1 ? "synergy_buy_popup_description" : "add_puchase_msg");
        if (!areOwned[true].Any())
            return question;

        string worth = areOwned[true].All(IsAtTheTop) ? "ui_synergy_no_use" : "ui_synergy_owned";
        string told = $"{Texts.Say($"{worth}|{string.Join(", ", areOwned[true].Select(NameOf))}")}\n{question}";
        if (areOwned[false].Count() != 1)
            return told;

        eRobotCardName missing = areOwned[false].First();
        ShopItemData item = items.Find(item => item.Robot == missing)!;
        return $"{told}\n{Texts.Say($"ui_synergy_alone|{NameOf(missing)}|{PriceOf(item)}")}";

        static string NameOf(eRobotCardName robot) => Texts.Of($"{robot}_name");
    }

    static string PriceOf(ShopItemData item) => string.Join(" / ", new[]
    {
        item.GoldPrice > 0 ? Currency.Gold(item.GoldPrice) : "",
        item.DigiPrice > 0 ? Currency.DigiPoints(item.DigiPrice) : "",
    }.Where(price => price != ""));

    /// <summary>The cards of the robots side by side, each a little lower and in front of the last.</summary>
    static Node GroupPicture(List<eRobotCardName> robots)
    {
        Node group = new("synergyHolder");
        int depth = PopUpController.Instance.Node.Own<Panel>().Depth;
        for (int i = 0; i < robots.Count; i++)
        {
            Node holder = new($"robotHolder_{i}", group) { Position = Place(i, robots.Count), Scale = new(CardScale, CardScale, 1) };
            holder.Add<Panel>().Depth = depth + i + 1;
            CardMaker.BasicRobotCard(robots[i], holder, eCardType.POPUP);
        }
        return group;
    }

    static Vector3 Place(int card, int cards) => cards switch
    {
        1 => Vector3.Zero,
        2 => new Vector3(CardStep, -CardDrop, 0) * (card == 0 ? -1 : 1),
        _ => new(CardStep * (card - 1), CardDrop * (1 - card), 0),
    };

    /// <param name="Note">The text above the buttons.</param>
    sealed record Buttons(PopUpButton[] All, string? Note = null);
}
