namespace Clankdown.Compatibility;

/// <summary>
/// The offerwall. Its only offer pays gold for watching several reels in a row. The reward is kept on an account
/// while nobody takes it.
/// </summary>
public sealed class QNOfferwall
{
    const int ReelsInProgramme = 3;

    /// <summary>Called with a reward: the currency's name, and the amount.</summary>
    public static ref Action<string, int>? OnRewardRequestCallback => ref App.State<Data>().Paid;

    public static QNOfferwall Instance => Single<QNOfferwall>.It ??= new();

    QNOfferwall() => PluginsManager.OnApplicationPaused += paused =>
    {
        if (!paused)
            GetPendingReward();
    };

    /// <summary>Does nothing: there is nothing to connect to.</summary>
    public void Initialize() { }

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
        if (OnRewardRequestCallback is { } take)
            OfferwallAccount.PayOut(gold => take(nameof(eRewardTypes.GoldPoint), gold));
    }

    static QNAdPlacement? Find(string placement) => AdMediationConfig.Instance?.GetPlacementInfo(placement);

    void Play(QNAdPlacement place, int reels) => ReelScreen.Play(place.rewardCurrency, place.rewardQuantity, isSeen =>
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

    void Earn(int gold)
    {
        using IDisposable one = Prefs.Together();
        OfferwallAccount.Add(gold);
        GetPendingReward();
    }

    sealed class Data
    {
        public Action<string, int>? Paid = (_, gold) => FreeCoinsScreen.TakeProgramme(gold);
    }
}
