namespace Clankdown.Game;

/// <summary>
/// A wall of offers that pay gold. This one has a single offer: a whole programme of reels. What it earns is kept on the wall's account
/// until a screen that can pay it out takes it.
/// </summary>
public sealed class QNOfferwall
{
    const int ReelsInProgramme = 3;

    /// <summary>Takes what the wall has paid: the currency's name, and how much.</summary>
    public static ref Action<string, int>? OnRewardRequestCallback => ref App.State<Data>().Paid;

    public static QNOfferwall Instance => Single<QNOfferwall>.It ??= new();

    QNOfferwall() => PluginsManager.OnApplicationPaused += paused =>
    {
        if (!paused)
            GetPendingReward();
    };

    /// <summary>Does nothing: nothing outside has to be connected.</summary>
    public void Initialize() { }

    /// <summary>The configuration knows the place, and it was not seen often enough today.</summary>
    public static bool IsOfferwallAvailable(string placement) =>
        Find(placement) is { rewardQuantity: > 0 } place && !ReelScreen.IsPlaying && !place.IsAdFrequencyReached(TierWiseAdMonetizationConfig.Country);

    /// <param name="callback">Told only when there is nothing to see.</param>
    public void ShowOfferwall(string placementName, Action<bool>? callback)
    {
        if (IsOfferwallAvailable(placementName))
            Play(Find(placementName)!, ReelsInProgramme);
        else
            callback?.Invoke(false);
    }

    /// <summary>Asks for a waiting reward. Without anybody to take it, it stays on the account.</summary>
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
        public Action<string, int>? Paid;
    }
}
