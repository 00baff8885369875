namespace Clankdown.Rules;

/// <summary>
/// The shop's special offer: it is shown for some hours, then there is none for some hours. A new player's first one is the starter pack;
/// after that the products of a list take turns. It follows the player's own clock.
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

    public DateTime m_showDateTime, m_waitDateTime;

    public bool isStarterPackOn;

    /// <summary>The promotion's index in the list; -1 before the first.</summary>
    public int CurrentOffer;

    /// <summary>The product ids as received.</summary>
    public string ProductStr = "";

    public ePROMO_MODE eCurrentMode = ePROMO_MODE.WAIT_MODE;

    public string[] ProductArr => ProductStr.Replace(" ", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public static PromotionalDeals Instance => App.State<PromotionalDeals>();

    /// <summary>All packs whose product id begins with "deal_".</summary>
    static string Products => string.Join(',', ShopData.Instance.Of(eProductCategory.PACK_DATA)
        .Where(pack => pack.ShortId.StartsWith("deal_", StringComparison.Ordinal)).Select(pack => pack.m_ProductID));

    static DateTime Now => Clock.Wall.GetLocalNow().DateTime;

    /// <summary>Checks the clock and takes at most one step. Called when the menu starts, and after rewards.</summary>
    public void RefreshDeals()
    {
        if (!LoadFromPrefs())
            Begin();
        else if (eCurrentMode == ePROMO_MODE.SHOW_MODE && isOfferExpired())
            EndOffer();
        else if (eCurrentMode == ePROMO_MODE.WAIT_MODE && isWaitExpired())
            createNewOffer();
        Log.Debug($"Promotion: {eCurrentMode}, starter pack {isStarterPackOn}");
    }

    /// <summary>The pack that is promoted now, if any.</summary>
    public ShopData.ShopItemData? Pack => eCurrentMode == ePROMO_MODE.SHOW_MODE && isStarterPackOn
        ? ShopData.Find(Starter) : ShopData.Instance.GetItemData(getOfferProductId() ?? "");

    /// <summary>Null without a promotion, empty for the starter pack.</summary>
    public string? getOfferProductId() => eCurrentMode == ePROMO_MODE.WAIT_MODE ? null
        : isStarterPackOn ? ""
        : ProductArr.ElementAtOrDefault(CurrentOffer) ?? ProductArr.FirstOrDefault();

    /// <summary>How long the promotion is still shown.</summary>
    public TimeSpan TimeLeft => m_showDateTime - Now;

    public bool isOfferExpired() => m_showDateTime <= Now;

    public bool isWaitExpired() => m_waitDateTime < Now;

    /// <summary>Starts the next product of the list; a list that has changed starts again.</summary>
    public void createNewOffer()
    {
        CurrentOffer = Products == ProductStr && CurrentOffer < ProductArr.Length - 1 ? CurrentOffer + 1 : 0;
        Show();
    }

    public void EndOffer()
    {
        eCurrentMode = ePROMO_MODE.WAIT_MODE;
        isStarterPackOn = false;
        m_waitDateTime = Now.AddHours(Balance.DealPause);
        SaveToPrefs();
    }

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        isStarterPackOn = saved.Bool("isStarter", isStarterPackOn);
        eCurrentMode = saved.Enum("mode", eCurrentMode);
        CurrentOffer = saved.Int("offer", CurrentOffer, -1);
        m_showDateTime = Time(saved.Long("shownUntil", m_showDateTime.Ticks));
        m_waitDateTime = Time(saved.Long("pauseUntil", m_waitDateTime.Ticks));
        ProductStr = saved.Text("products", ProductStr);
    }

    void Begin()
    {
        isStarterPackOn = true;
        CurrentOffer = -1;
        Show();
    }

    void Show()
    {
        eCurrentMode = ePROMO_MODE.SHOW_MODE;
        ProductStr = Products;
        m_showDateTime = Now.AddHours(Balance.DealHours);
        SaveToPrefs();
    }

    static DateTime Time(long ticks) => new(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks));
}
