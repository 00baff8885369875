using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>What happens when the player has answered an <see cref="Offer"/>. Players who cannot afford it are told what they lack. The others see what they have bought.</summary>
public static class Payment
{
    /// <param name="way">The currency of the button that was pressed; none if the offer was closed.</param>
    public static void End(Offer offer, ePurchaseType way)
    {
        bool isClosed = way == ePurchaseType.NONE;
        bool lacksGold = offer.Price.IsShort(ePurchaseType.GOLD_POINTS);
        bool isBought = false;
        switch (way)
        {
            case ePurchaseType.GOLD_POINTS when lacksGold:
                MainMenuContoller.Open<CoinsBuyScreen>();
                break;
            case ePurchaseType.DIGI_POINTS when !offer.CanPay(way) && offer.Price.Gold.ToPay > 0:
                OfferGold();
                break;
            case ePurchaseType.DIGI_POINTS when !offer.CanPay(way):
                TellShortage(way);
                break;
            case ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS:
                isBought = Buy(offer, way);
                break;
            case ePurchaseType.FREE when offer.Reel is { } reel:
                Reels.Play(reel, _ => Buy(offer, way), Tell);
                return;
        }

        Tell(isBought);
        if (isBought || isClosed)
            ShopStatistics.NoteAnswer(offer, isBought);
        if (lacksGold && (isClosed || way == ePurchaseType.GOLD_POINTS))
            NoteShortage(isClosed ? "Cancel" : "Add", 2);

        void Tell(bool isPaid)
        {
            if (!isPaid)
                InAppPurchase.Failed.Send(offer.Item);
        }
    }

    /// <summary>The player is short of digi points, and wants to buy gold.</summary>
    public static void GoToVault()
    {
        MainMenuContoller.Open<CoinsBuyScreen>();
        NoteShortage("Add", 3);
    }

    /// <summary>Buys the product, and shows what was in it. Nobody pays for an empty pack.</summary>
    static bool Buy(Offer offer, ePurchaseType way)
    {
        ShopItemData item = offer.Item;
        (int full, int price) = offer.Price.In(way);
        StructPackInfo contents = offer.Part ?? Checkout.ContentsOf(item, way);
        bool hasNoPrice = full < 1 && way != ePurchaseType.FREE;
        if (hasNoPrice || contents.IsEmpty && item.Special == null)
        {
            string why = hasNoPrice ? $"it has no price in {way}" : "there is nothing in it";
            Log.Error($"{item.m_ItemName} cannot be bought: {why}");
            return false;
        }

        if (!Checkout.Buy(item, price, way, contents, offer.Robot))
            return false;

        bool isInSlot = MainMenuContoller.Instance?.Page is EditBuffScreen;        // a robot has the buff already
        if (item.Thing is ePassiveSkills synergy)
            Unpack(contents, Texts.Of($"{synergy}_text"), Texts.Say(synergy.Term));
        else if (item.Thing is ePackCardID)
            Unpack(contents, Texts.Of("congratulations_text"), Texts.Of("you_received_text"));
        else if (item.m_ProductCategory != eProductCategory.SP_UPGRADE && !offer.IsPromotion && !isInSlot)
            SayDone(UseOfSpare(item));
        ShopStatistics.NotePurchase(offer, way, contents);
        return true;
    }

    /// <summary>Says that the player has too little of a currency, and where more comes from.</summary>
    public static void TellShortage(ePurchaseType currency)
    {
        MenuSounds.Play(eSoundName.X5_sfx_less_coins);
        if (currency == ePurchaseType.GOLD_POINTS)
            PopUpController.Note("insufficient_gold_warning", Texts.Of("no_gold_msg"));
        else
            PopUpController.Note("no_digi_title", Texts.Of("no_digi_msg"));
    }

    /// <summary>The player is short of digi points for something that gold buys, too.</summary>
    static void OfferGold()
    {
        MenuSounds.Play(eSoundName.X5_sfx_less_coins);
        PopUpController.Show(new(Texts.Of("no_digi_title"), Texts.Of("no_digi_buy_gold_msg"))
        {
            Buttons = [new(Texts.Capitals("vault_text"), Press: GoToVault)],
            CanClose = true,
            Closed = () => NoteShortage("Cancel", 3),
        });
    }

    /// <summary>The player was short of money.</summary>
    static void NoteShortage(string answer, int place) => Statistics.Note("OOC", Statistics.Page, answer, place);

    /// <summary>Shows the contents of a pack. They are already paid, but the balances only change when the crate has opened.</summary>
    static void Unpack(StructPackInfo contents, string title, string text)
    {
        UserDataScreen? purse = MainMenuContoller.Instance?.Bar;
        purse?.HidePointsOf(contents);
        PackPopUp.Unpack(new(title, text)
        {
            Buttons = [new(Texts.Of("collect_text"), IsMain: true, Press: () => SayDone())],
        }, contents, opened: () => purse?.ShowHiddenPoints());
    }

    /// <summary>Explains what a spare card is good for, because the garage looks the same as before.</summary>
    static string UseOfSpare(ShopItemData item)
    {
        if (item.Robot.Card is not { ExtraCards: > 0 } robot)
            return "";

        return "\n" + Texts.Say($"ui_copy_bought|{robot.RobotDisplayName}");
    }

    static void SayDone(string use = "") => DropDownNotification.Tell(Texts.Of("pruchase_successful_msg") + use, isUrgent: true);
}
