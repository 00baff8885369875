namespace Clankdown.Compatibility;

/// <summary>The offerwall. Its only offer pays gold for watching several reels in a row. The reward is kept on an account while nobody takes it.</summary>
public sealed class QNOfferwall
{
    const int ReelsInProgramme = 3;

    public QNOfferwall() => PluginsManager.OnApplicationPaused += paused =>
    {
        if (!paused)
            GetPendingReward();
    };

    public static QNOfferwall Instance => App.State<QNOfferwall>();

    /// <summary>Called with a reward: the currency's name, and the amount.</summary>
    public static ref Action<string, int>? OnRewardRequestCallback => ref Attached.Value<Action<string, int>?>(FreeGold);

    public void Initialize() { }
    public void Preloadofferwall(string placementName) { }

    /// <summary>Whether the place is configured and today's limit is not reached yet.</summary>
    public static bool IsOfferwallAvailable(string placement) =>
        Find(placement) is { rewardQuantity: > 0 } place && !ReelScreen.IsPlaying && !place.IsAdFrequencyReached(TierWiseAdMonetizationConfig.Country);

    /// <param name="callback">Called only if there is nothing to see.</param>
    public void ShowOfferwall(string placementName, Action<bool>? callback)
    {
        if (IsOfferwallAvailable(placementName))
            Play(Find(placementName)!, ReelsInProgramme);
        else
            callback?.Invoke(false);
    }

    /// <summary>Pays out a waiting reward. If nobody listens, it stays on the account.</summary>
    public void GetPendingReward()
    {
        int gold = OfferwallAccount.Balance;
        if (gold <= 0 || OnRewardRequestCallback is not { } take)
            return;

        OfferwallAccount.Add(-gold);
        take(nameof(eRewardTypes.GoldPoint), gold);
    }

    static QNAdPlacement? Find(string placement) => AdMediationConfig.Instance?.GetPlacementInfo(placement);

    void Play(QNAdPlacement place, int reels) => ReelScreen.Play(place.rewardCurrency ?? "", place.rewardQuantity, isSeen =>
    {
        if (isSeen && reels > 1)
        {
            Play(place, reels - 1);
            return;
        }
        if (isSeen)
            place.CountAndPay(() => Earn(place.rewardQuantity));
        else
            GetPendingReward();
        AdMediationManager.OnAdAvailabilityChange?.Invoke(AdType.AD_OFFERWALL, IsOfferwallAvailable(place.name));
    });

    static void FreeGold(string currency, int gold) => FreeOffersScreen.PayForProgramme(gold);

    void Earn(int gold)
    {
        OfferwallAccount.Add(gold);
        GetPendingReward();
    }
}

/// <summary>What the offerwall owes the player until it is paid out.</summary>
public static class OfferwallAccount
{
    const string Key = "Offerwall_Balance";

    public static int Balance => Prefs.GetInt(Key);
    public static void Add(int gold) => Prefs.Set(Key, Balance + gold);
}

/// <summary>An older list of ad networks, none of which has any adverts left.</summary>
public static class QNADWaterFall
{
    public static void InitializeWaterFall() { }
    public static void ShowWaterfallAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => callback?.Invoke(false);
    public static void ShowInterstitialsAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(zones, callback);
    public static void ShowRewardVideoAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(zones, callback);
    public static void ShowRewardPackVideoAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(zones, callback);
}

/// <summary>Gold and energy for reels of the same networks: the player is told that there are none.</summary>
public sealed class FreeRewardAdHandler
{
    public static FreeRewardAdHandler Instance => GetInstance() ??= new();
    public static FreeRewardAdHandler Init() => Instance;
    public static ref FreeRewardAdHandler? GetInstance() => ref Attached.Value<FreeRewardAdHandler?>();

    public int maxVideoAds => Util.ConvertStringToInt(PluginsManager.GetVariableValue("max_videoads"), 4);
    public string[] serverAdSeq => (PluginsManager.GetVariableValue("ad_waterfall") ?? "adcolony,fuseboxx").Trim().ToLowerInvariant().Split(',');

    public void Initilize() { }
    public IEnumerable<Wait> Initilize_Delay(float seconds) => [Wait.Seconds(seconds)];
    public static void ShowAdForGold() => PopUpController.Note("no_video_text", Texts.Of("no_video_availiable_text"));
    public static void ShowAdForEnergyCores() => ShowAdForGold();
}

/// <summary>Asks for consent to adverts where a law requires it. Here no data leaves the computer, so consent is always given.</summary>
public sealed class QNGoogleMobileAds
{
    public enum ADSDKGDPRIdentifier { None, [System.ComponentModel.Description("2878")] Ironsource }

    public static QNGoogleMobileAds Instance => App.State<QNGoogleMobileAds>();

    public GoogleConsentParams ConsentParams { get; private set; }
    public bool IsConsentObtained { get; private set; }

    /// <summary>Calls back once, in a later step.</summary>
    public void AskConsentForIronsource(GoogleConsentParams consent, Action<bool> callback)
    {
        (ConsentParams, IsConsentObtained) = (consent, true);
        App.Post(() => callback(true));
    }
}

/// <summary>Which players are asked for consent to adverts.</summary>
public readonly record struct GoogleConsentParams(int PlayerAge, int MinimumAgeForConsent, bool IsConsentRequiredForNonGDPRCountries)
{
    public bool IsMinor => PlayerAge < MinimumAgeForConsent;
}
