using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Free offers: pages that pay once for being opened, and short reels that pay a few times a day.</summary>
/// <param name="kind">What they pay: gold points or energy.</param>
/// <param name="template">The template for one offer.</param>
public abstract class FreeOffersScreen(eRewardTypes kind, string template) : BaseScreen
{
    const int ReelsInProgramme = 3;

    /// <summary>The offer whose page the player was asked to like.</summary>
    ShopItemData? _toLike;

    StoreShelf Shelf => field ??= new(Node, template);

    /// <summary>The place of the reels.</summary>
    string Reel => kind == eRewardTypes.GoldPoint ? Reels.Gold : Reels.Energy;

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowOffers();
    }

    /// <summary>Pays for a reel that was watched to its end, and tells the player.</summary>
    public static void PayForReel(eRewardTypes kind, int amount)
    {
        if (FreeOffers.TryPayForReel(kind, amount))
        {
            Enum offer = kind == eRewardTypes.GoldPoint ? eFreeCoins.free_coin_video_play : eFreeEnergy.free_energy_video_play;
            ShopStatistics.NoteFreeOffer(kind, amount, $"{offer}");
            Congratulate(kind, amount);
        }
        else
        {
            DropDownNotification.Tell("something_went_wrong", isUrgent: true);
        }
    }

    /// <summary>Adds gold points for a whole programme of reels (the offerwall). Works on any screen.</summary>
    public static void PayForProgramme(int amount)
    {
        new Gift(eRewardTypes.GoldPoint, Amount: amount).Give(eProcessType.FREE);
        ShopStatistics.NoteFreeOffer(eRewardTypes.GoldPoint, amount, "OFFERWALL");
        if (MainMenuContoller.Instance != null)
            Congratulate(eRewardTypes.GoldPoint, amount);
    }

    protected override void OnEnable() => Hear(VisitorsBook.Signed, Welcome);

    static void Congratulate(eRewardTypes kind, int amount)
    {
        string thanks = kind == eRewardTypes.GoldPoint ? "received_gold_points_text" : "received_battery_text";
        PopUpController.Note("congratulations_text", Texts.Say($"{thanks}|{amount}"));
    }

    /// <summary>Called after reels: there may be no more of them today. The player may have left the page meanwhile.</summary>
    void ShowAgain(bool isSeen)
    {
        if (Node.Active)
            ShowOffers();
    }

    void ShowOffers()
    {
        Shelf.Clear();
        eProductCategory offers = kind == eRewardTypes.GoldPoint ? eProductCategory.FREE_GOLD : eProductCategory.FREE_ENERGY;
        foreach (ShopItemData item in ShopData.Instance.Of(offers).Where(item => item.IsOnSale))
        {
            Node offer = Shelf.Add(item, item.Gift.Name, Open);
            offer.Find<Label>("pack_name").Text = Texts.Capitals("free_text");
            offer.Write("action_text", Texts.Of(item.Term));
            if (!IsOpen(item))
                LockItem(offer);
        }
        Shelf.Arrange();
    }

    /// <summary>Whether the offer can be taken again today.</summary>
    bool IsOpen(ShopItemData offer) => offer.Thing switch
    {
        eFreeCoins.free_coin_offerwall => Reels.AreOffered(Reels.GoldProgramme),
        eFreeCoins.free_coin_video_play or eFreeEnergy.free_energy_video_play => Reels.AreOffered(Reel),
        _ => !FreeOffers.IsTaken(offer),
    };

    void Open(ShopItemData offer)
    {
        switch (offer.Thing)
        {
            case eFreeCoins.free_coin_offerwall:
                Reels.Play(Reels.GoldProgramme, PayForProgramme, ShowAgain, ReelsInProgramme);
                break;
            case eFreeCoins.free_coin_video_play or eFreeEnergy.free_energy_video_play:
                Reels.Play(Reel, amount => PayForReel(kind, amount), ShowAgain);
                break;
            case eFreeCoins.free_coin_x5_fb_like or eFreeEnergy.free_energy_qn_fb_like:
                AskToLike(offer);
                break;
            default:
                if (WebPage.Open(Site.Forum))
                    PayForPage(offer);
                break;
        }
    }

    /// <summary>Shows that the offer is used up for today.</summary>
    static void LockItem(Node offer)
    {
        offer.All<HitBox>().First().Enabled = false;
        offer["quantity"].On = offer["pack_name"].On = false;
        offer["complete_tick"].On = true;
        offer.Write("action_text", Texts.Of("action_completed_text"));
    }

    void PayForPage(ShopItemData offer)
    {
        FreeOffers.PayForPage(offer);
        ShopStatistics.NoteFreeOffer(kind, offer.m_iQuantity, offer.m_ItemName);
        ShowOffers();
    }

    /// <summary>Only players in the visitors' book can like a page.</summary>
    void AskToLike(ShopItemData offer)
    {
        _toLike = offer;
        if (VisitorsBook.IsSigned)
            LikePage();
        else
            VisitorsBook.Sign();
    }

    /// <summary>Opening the page counts as liking it.</summary>
    void LikePage()
    {
        if (_toLike is not { } offer || !WebPage.Open(Site.Forum))
            return;

        _toLike = null;
        PayForPage(offer);
        Congratulate(kind, offer.m_iQuantity);
    }

    void Welcome() => PopUpController.Tell("success_text", Presents.WelcomeVisitor(), press: LikePage);
}

/// <summary>Ways to get gold points for free.</summary>
public sealed class FreeCoinsScreen() : FreeOffersScreen(eRewardTypes.GoldPoint, "screens/parts/Shop/CoinsShopItem")
{
    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;
}

/// <summary>Ways to get energy units for free.</summary>
public sealed class FreeEnergyScreen() : FreeOffersScreen(eRewardTypes.EnergyCard, "screens/parts/Shop/EnergyShopItem")
{
    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;
}
