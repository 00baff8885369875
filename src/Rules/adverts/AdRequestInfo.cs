namespace Clankdown.Rules;

/// <summary>An advert that was asked for, and how it went.</summary>
public sealed class AdRequestInfo(AdType adTypeEnum, string placementKey, RequestType adRequestType)
{
    /// <summary>The place in the game, as the asker named it.</summary>
    public readonly string placementKey = placementKey;
    public readonly AdType adTypeEnum = adTypeEnum;
    public readonly RequestType adRequestType = adRequestType;

    /// <summary>The network that was tried last.</summary>
    public AdSdk requestedSdk;

    public bool isRequestSuccessfull;
    public bool isRequestFailed;
    public bool shouldReleaseReward;

    /// <summary>The player has seen it to its end, and is to be paid.</summary>
    public bool HasEarned => isRequestSuccessfull && shouldReleaseReward;

    public bool isVGPRequested;

    /// <summary>What went wrong, in words. Always empty: no network here has any.</summary>
    public string errorDesc = "";

    /// <summary>What the advert pays.</summary>
    public string currency = "";
    public int quantity;

    public override string ToString() =>
        $"Placementkey: {placementKey}, requestedSDK: {requestedSdk}, adType: {adTypeEnum}, AdRequestType: {adRequestType}, IsRequestSuccessfull: {isRequestSuccessfull}, "
        + $"Currency: {currency}, Quantity: {quantity}, IsVGP: {isVGPRequested}";
}
