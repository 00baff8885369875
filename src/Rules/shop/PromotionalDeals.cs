namespace Clankdown.Rules;

/// <summary>
/// The shop's special offer: it is shown for some hours, then there is none for some hours. A new player's first one is the starter pack;
/// after that all other packs that are not on sale take turns. It follows the player's own clock.
/// </summary>
public sealed class PromotionalDeals
{
    /// <summary>Whether a promotion is shown or waits.</summary>
    public enum ePROMO_MODE
    {
        SHOW_MODE,
        WAIT_MODE,
    }

    /// <summary>The starter pack.</summary>
    public const ePackCardID Starter = ePackCardID.CUSTOM_PACK_1;

    const string Key = "PromotionalDealsData";
    const int StarterOffer = -1;

    public DateTime m_showDateTime, m_waitDateTime;

    /// <summary>The promotion's index in the list, or <see cref="StarterOffer"/>.</summary>
    public int CurrentOffer;

    public ePROMO_MODE eCurrentMode = ePROMO_MODE.WAIT_MODE;

    public static PromotionalDeals Instance => App.State<PromotionalDeals>();

    /// <summary>Those that take turns.</summary>
    public static List<ShopData.ShopItemData> Packs => ShopData.Instance.Of(eProductCategory.PACK_DATA).FindAll(pack => !pack.IsOnSale && pack.Pack != Starter);

    static DateTime Now => Clock.Wall.GetLocalNow().DateTime;

    /// <summary>Checks the clock and takes at most one step. Called when the menu starts, and after rewards.</summary>
    public void RefreshDeals()
    {
        if (!LoadFromPrefs())
            Show(StarterOffer);
        else if (eCurrentMode == ePROMO_MODE.SHOW_MODE && isOfferExpired())
            EndOffer();
        else if (eCurrentMode == ePROMO_MODE.WAIT_MODE && isWaitExpired())
            createNewOffer();
        Log.Debug($"Promotion: {eCurrentMode}, {Pack?.m_ItemName}");
    }

    /// <summary>The pack that is promoted now, if any.</summary>
    public ShopData.ShopItemData? Pack => eCurrentMode == ePROMO_MODE.WAIT_MODE ? null
        : CurrentOffer == StarterOffer ? ShopData.Find(Starter)
        : Packs.ElementAtOrDefault(CurrentOffer);

    /// <summary>How long the promotion is still shown.</summary>
    public TimeSpan TimeLeft => m_showDateTime - Now;

    public bool isOfferExpired() => m_showDateTime <= Now;

    public bool isWaitExpired() => m_waitDateTime < Now;

    /// <summary>Shows the next pack, and after the last one the first again.</summary>
    public void createNewOffer() => Show(CurrentOffer < Packs.Count - 1 ? CurrentOffer + 1 : 0);

    public void EndOffer()
    {
        eCurrentMode = ePROMO_MODE.WAIT_MODE;
        m_waitDateTime = Now.AddHours(Balance.DealPause);
        SaveToPrefs();
    }

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        eCurrentMode = saved.Enum("mode", eCurrentMode);
        CurrentOffer = saved.Int("offer", CurrentOffer, least: StarterOffer);
        m_showDateTime = Time(saved.Long("shownUntil", m_showDateTime.Ticks));
        m_waitDateTime = Time(saved.Long("pauseUntil", m_waitDateTime.Ticks));
    }

    void Show(int offer)
    {
        CurrentOffer = offer;
        eCurrentMode = ePROMO_MODE.SHOW_MODE;
        m_showDateTime = Now.AddHours(Balance.DealHours);
        SaveToPrefs();
    }

    static DateTime Time(long ticks) => new(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks));
}
