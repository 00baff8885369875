using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

/// <summary>Small ways to something that cost nothing. Only what pays anything is listed: today that is a short reel, a few times a day.</summary>
public abstract class FreeOffersScreen : BaseScreen, IScreen
{
    StoreShelf _shelf = null!;

    /// <summary>What one offer looks like.</summary>
    protected abstract string Template { get; }

    protected abstract IEnumerable<ShopItemData> Offers { get; }

    /// <summary>Where the reel is asked for.</summary>
    protected abstract string Placement { get; }

    public override void GetAllHandler() => _shelf = new(Node, Template);

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        base.ShowScreen(obj, index, subIndex);
        ShowOffers();
    }

    public override void HideScreen()
    {
        _shelf.Clear();
        base.HideScreen();
    }

    /// <summary>What a reel that was seen to its end pays.</summary>
    protected abstract void Take(AdRequestInfo reel);

    /// <summary>Pays within the limits of the live services, and says so.</summary>
    protected static void Take(AdRequestInfo reel, eRewardTypes kind, string message, Action<int> pay)
    {
        if (!reel.isRequestSuccessfull || !reel.shouldReleaseReward)
            return;

        if (PlayerGameData.IsValidReward(kind, reel.quantity))
        {
            pay(reel.quantity);
            PopUpController.Instance.Note("congratulations_text", Texts.Of(message).Replace("*", $"{reel.quantity}"));
        }
        else
        {
            DropDownNotificationConroller.Instance.Play(Texts.Of("something_went_wrong"), 1, 3, bHigherPriority: true);
        }
        Globals.ResumeAudio();
    }

    /// <summary>There is more to have of it today.</summary>
    protected virtual bool IsOpen(ShopItemData offer) => QNAdSupportManager.IsVideoAvailable(Placement);

    protected virtual void Open(ShopItemData offer) => QNAdSupportManager.ShowVideoRewardAd(Placement, Take);

    protected override void OnEnable() => AdMediationManager.OnAdAvailabilityChange += OnReelOver;

    protected override void OnDisable() => AdMediationManager.OnAdAvailabilityChange -= OnReelOver;

    void OnReelOver(AdType type, bool isAvailable) => ShowOffers();

    void ShowOffers()
    {
        _shelf.Clear();
        foreach (ShopItemData item in Offers.Where(item => item.m_eProductStatus && item.m_iQuantity > 0))
        {
            Node offer = _shelf.Add(item, "", OnItemSelect);
            StoreShelf.Show(offer, "quantity", false);
            offer.Part<Label>("pack_name")!.Term = "free_text";
            StoreShelf.Write(offer, "action_text", Texts.Of(item.m_PackageDisplayName));
            if (!IsOpen(item))
                LockItem(offer);
        }
        _shelf.Arrange();
    }

    /// <summary>There is nothing more to have of it today.</summary>
    static void LockItem(Node offer)
    {
        offer.All<HitBox>().First().Enabled = false;
        StoreShelf.Show(offer, "pack_name", false);
        StoreShelf.Show(offer, "complete_tick", true);
        StoreShelf.Write(offer, "action_text", Texts.Of("action_completed_text"));
    }

    void OnItemSelect(ShopItemData item)
    {
        PlayTap();
        if (!Utility.CheckInternetConnection())
            PopUpController.Instance.Note("error_text", Texts.Of("no_network_msg"));
        else
            Open(item);
    }
}
