using System.Text.Json.Serialization;

namespace Clankdown.Game;

/// <summary>Fetches the price table. Without an answer the last one counts, and before there was any the one that ships with the game.</summary>
public sealed class Pricing
{
    const string DefaultTable = "data/pricing_tool_data/pricing_data_android_v2";
    const string KeptTable = "items_data_v2.bin";
    const string Request = "getItemData2.0";
    const double NoVersion = -1;

    sealed record ServerRequest(
        [property: JsonPropertyName("gameId")] string? GameId,
        [property: JsonPropertyName("serverItemVersion"), JsonConverter(typeof(PointedNumberConverter))] double LocalPricingDataVersion,
        [property: JsonPropertyName("deviceId")] string? DeviceId);

    PricingItemCollection? pricingItemCollection;

    public static Pricing Instance => Single<Pricing>.It ??= new();

    /// <summary>The table that ships with the game.</summary>
    public static PricingItemCollection? Shipped => PricingItemCollection.ParseFromJsonString(Util.ReadFileFromResourceFolder(DefaultTable));

    public bool IsInitialized => pricingItemCollection?.IsValid == true;

    static string PathForLocalPricingData => Util.CombinePersistancePath(KeptTable);

    public PricingItem? GetItem(string itemName) => pricingItemCollection?.GetItem(itemName);

    /// <summary>Calls back once, in any case.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec)
    {
        ProjectManager? project = ProjectManager.GetInstance();
        ServerRequest request = new(project?.GameId, GetLocalPricingDataCollection()?.PricingListVersion ?? NoVersion,
            DeviceInfoManager.GetDeviceUniqueIdentifier());
        string? address = string.IsNullOrEmpty(project?.pricingToolUrl_v2) ? null : project.pricingToolUrl_v2 + Request;
        NetworkUtil.WebRequest_Post_With_Bytes(address, QNJsonHelper.Serialize(request)!, timeoutInSec, (bytes, _) =>
        {
            try
            {
                pricingItemCollection = MergerPricingDataCollections(ReadServerReply(bytes));
            }
            finally
            {
                callback?.Invoke();
            }
        }, "Pricing.RefreshPricingItems()->>");
    }

    static PricingItemCollection? ReadServerReply(byte[]? bytes)
    {
        if (Util.DecompressToString(CryptoUtil.DecryptBytes(bytes)) is not { } json)
            return null;

        Debug.SaveServerResponse("Pricing_Server_Response.txt", json);
        return PricingItemCollection.ParseFromJsonString(json);
    }

    static PricingItemCollection? MergerPricingDataCollections(PricingItemCollection? server)
    {
        PricingItemCollection? local = GetLocalPricingDataCollection();
        if (server is { IsError: false })
        {
            PricingItemCollection result = server.ShouldMergeWithLocalData && local != null ? local.Merge(server) : server;
            if (result.IsValid)
            {
                Save(result);
                return result;
            }
        }
        return local ?? Shipped;
    }

    static PricingItemCollection? GetLocalPricingDataCollection() =>
        PricingItemCollection.ParseFromJsonString(CryptoUtil.DecryptDataFromFile(PathForLocalPricingData, "Pricing->>")) is { IsValid: true } table
            ? table : null;

    static void Save(PricingItemCollection table)
    {
        string json = table.ToJsonString();
        Debug.SaveServerResponse("Pricing_Local_Data.txt", json);
        if (CryptoUtil.EncryptData(json) is { } text)
            Util.WriteFile(PathForLocalPricingData, text);
    }
}
