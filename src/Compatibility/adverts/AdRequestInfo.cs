namespace Clankdown.Compatibility;

/// <summary>A request for an advert, and its result.</summary>
public sealed class AdRequestInfo(AdType adTypeEnum, string placementKey, RequestType adRequestType)
{
    /// <summary>The place in the game that the caller named.</summary>
    public readonly string placementKey = placementKey;
    public readonly AdType adTypeEnum = adTypeEnum;
    public readonly RequestType adRequestType = adRequestType;

    /// <summary>The network that was tried last.</summary>
    public AdSdk requestedSdk;

    public bool isRequestSuccessfull;
    public bool isRequestFailed;
    public bool shouldReleaseReward;

    /// <summary>Whether the player has seen it to its end and gets the reward.</summary>
    public bool HasEarned => isRequestSuccessfull && shouldReleaseReward;

    public bool isVGPRequested;

    /// <summary>An error message. Always empty: no network here has any.</summary>
    public string errorDesc = "";

    /// <summary>The reward.</summary>
    public string currency = "";
    public int quantity;

    public override string ToString() =>
        $"Placementkey: {placementKey}, requestedSDK: {requestedSdk}, adType: {adTypeEnum}, AdRequestType: {adRequestType}, IsRequestSuccessfull: {isRequestSuccessfull}, "
        + $"Currency: {currency}, Quantity: {quantity}, IsVGP: {isVGPRequested}";
}
