/*
 * Holds one request while AdMediationManager moves it along. ProcessAdRequest hands it to the next
 * usable network; when a show fails, the manager calls it again, and it goes on from where it
 * stopped. Succeed or Fail then writes the result into the shared info and passes that to the
 * callback.
 */
namespace Clankdown.Compatibility;

/// <summary>A request that goes through the networks of its placement, one after the other.</summary>
public sealed class QNAdRequest(AdRequestInfo info, QNAdPlacement placement, Action<AdRequestInfo>? callback)
{
    /// <summary>
    /// Index of the network tried last, kept between calls. With three networks of which the first
    /// is unusable, the first call stops at 1, the next at 2, and a third returns false.
    /// </summary>
    int _place = -1;

    public AdRequestInfo AdReqInfo => info;
    public QNAdPlacement PlacementInfo => placement;

    /// <summary>The networks to try; a placement without an order of its own uses the default one.</summary>
    List<string> Order => placement.sdkOrder is { Count: > 0 } own ? own : AdMediationConfig.Instance?.DefaultOrder(info.adTypeEnum) ?? [];

    /// <summary>
    /// Only asks, and leaves _place alone, so checking uses up no network.
    /// </summary>
    public bool IsAdAvailable()
    {
        foreach (string name in Order)
            if (AdMediationManager.GetUsable(AdMediationManager.Network(name)) is { } network && IsReady(network, placement.GetPlacementKeyForSDK(name)))
                return true;
        return false;
    }

    /// <summary>Passes the request to the next network that may take it; false if there is none left.</summary>
    public bool ProcessAdRequest()
    {
        List<string> order = Order;
        while (++_place < order.Count)
        {
            info.requestedSdk = AdMediationManager.Network(order[_place]);
            if (AdMediationManager.GetUsable(info.requestedSdk) is not { } network)
                continue;
            // _place already points at this network, so if it reports failure during this call,
            // the nested attempt starts with the one after it. True means handed over, not shown.
            HandOver(network, placement.GetPlacementKeyForSDK($"{info.requestedSdk}"));
            return true;
        }
        return false;
    }

    public void Succeed(string currency, int quantity, bool isVGP)
    {
        info.currency = currency;
        info.quantity = quantity;
        info.isVGPRequested = isVGP;
        info.isRequestSuccessfull = true;
        info.isRequestFailed = false;
        // Only a rewarded reel that was shown earns something; an interstitial succeeds without a
        // reward.
        info.shouldReleaseReward = info is { adRequestType: RequestType.AD_SHOW, adTypeEnum: AdType.AD_REWARD_VIDEO };
        // The callback runs through the placement, which also counts the reel towards its daily
        // limit. Fail calls it directly and counts nothing.
        placement.CountAndPay(() => callback?.Invoke(info));
    }

    public void Fail()
    {
        info.isRequestFailed = true;
        callback?.Invoke(info);
    }

    bool IsReady(QNAdSDK network, string key) =>
        info.adTypeEnum == AdType.AD_REWARD_VIDEO ? network.IsRewardVideoAvailable(key) : network.IsInterstitialAvailable(key);

    void HandOver(QNAdSDK network, string key)
    {
        switch (info.adRequestType, info.adTypeEnum)
        {
            case (RequestType.AD_SHOW, AdType.AD_REWARD_VIDEO):
                // Stamped before the network answers, so a show that fails afterwards leaves its
                // time too.
                AdMonetizationManager.SetLastRewardedAdShownTime();
                network.ShowVideoAd(key, info);
                break;
            case (RequestType.AD_SHOW, _):
                AdMonetizationManager.SetLastInterstitialAdShownTime();
                network.ShowInterstitialAds(key, info);
                break;
            case (_, AdType.AD_REWARD_VIDEO):
                network.PreloadVideoAd(key);
                break;
            default:
                network.PreloadInterstitialAds(key);
                break;
        }
    }
}
