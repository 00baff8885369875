using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Free offers: pages that pay once for being opened, and short reels that pay a few times a day.</summary>
public abstract class FreeOffersScreen : BaseScreen
{
    StoreShelf Shelf => field ??= new(Node, Template);

    /// <summary>The offer whose page the player was asked to like.</summary>
    ShopItemData? _toLike;

    /// <summary>The template for one offer.</summary>
    protected abstract string Template { get; }

    protected abstract IEnumerable<ShopItemData> Offers { get; }

    /// <summary>The offers that pay for opening the makers' noticeboard.</summary>
    protected abstract string[] Pages { get; }

    /// <summary>The offer that asks for a like of its page.</summary>
    protected abstract string Like { get; }

    /// <summary>The place of the reels.</summary>
    protected abstract string Placement { get; }

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowOffers();
    }

    public override void HideScreen()
    {
        Shelf.Clear();
        base.HideScreen();
    }

    /// <summary>The text after a payment; * is the amount.</summary>
    protected abstract string Thanks { get; }

    protected abstract string InCurrency(int amount);

    /// <summary>What they pay.</summary>
    protected abstract eRewardTypes Kind { get; }

    /// <summary>Pays for a reel that was watched to its end.</summary>
    protected abstract void PayForReel(int amount);

    /// <summary>Pays for a reel that was watched to its end, and tells the player.</summary>
    protected static void PayForReel(int amount, eRewardTypes kind, string thanks, string offer)
    {
        if (FreeOffers.TryPayForReel(kind, amount))
        {
            ShopStatistics.NoteFreeOffer(kind, amount, offer);
            Congratulate(thanks, amount);
        }
        else
        {
            DropDownNotification.Instance.Play("something_went_wrong", 1, 3, bHigherPriority: true);
        }
    }

    protected static void Congratulate(string thanks, int amount) =>
        PopUpController.Instance.Note("congratulations_text", Texts.Say($"{thanks}|{amount}"));

    /// <summary>Whether the offer can be taken again today.</summary>
    protected virtual bool IsOpen(ShopItemData offer) => IsPage(offer) ? !FreeOffers.IsTaken(offer) : Reels.AreOffered(Placement);

    protected virtual void Open(ShopItemData offer)
    {
        if (offer.m_ItemName == Like)
            AskToLike(offer);
        else if (!IsPage(offer))
            Reels.Play(Placement, PayForReel, ShowAgain);
        else if (WebPage.Open(Site.Forum))
            PayForPage(offer);
    }

    protected override void OnEnable() => Hear(VisitorsBook.Signed, Welcome);

    /// <summary>Called after reels: there may be no more of them today. The player may have left the page meanwhile.</summary>
    protected void ShowAgain(bool isSeen)
    {
        if (Node.Active)
            ShowOffers();
    }

    void ShowOffers()
    {
        Shelf.Clear();
        foreach (ShopItemData item in Offers.Where(item => item.IsOnSale))
        {
            Node offer = Shelf.Add(item, InCurrency(item.m_iQuantity), Open);
            offer.Search<Label>("pack_name").Text = Texts.Capitals("free_text");
            StoreShelf.Write(offer, "action_text", Texts.Of(item.m_PackageDisplayName));
            if (!IsOpen(item))
                LockItem(offer);
        }
        Shelf.Arrange();
    }

    /// <summary>Shows that the offer is used up for today.</summary>
    static void LockItem(Node offer)
    {
        offer.All<HitBox>().First().Enabled = false;
        StoreShelf.Show(offer, "quantity", false);
        StoreShelf.Show(offer, "pack_name", false);
        StoreShelf.Show(offer, "complete_tick", true);
        StoreShelf.Write(offer, "action_text", Texts.Of("action_completed_text"));
    }

    bool IsPage(ShopItemData offer) => Pages.Contains(offer.m_ItemName);

    void PayForPage(ShopItemData offer)
    {
        FreeOffers.PayForPage(offer);
        ShopStatistics.NoteFreeOffer(Kind, offer.m_iQuantity, offer.m_ItemName);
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
        Congratulate(Thanks, offer.m_iQuantity);
    }

    void Welcome() =>
        PopUpController.Instance.Tell("success_text", VisitorsBook.Welcome(withRobot: Presents.GiveVisitorsRobot()), press: LikePage);
}
