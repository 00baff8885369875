using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>Fetches the price table. Without an answer the last one is used, or the one that ships with the game.</summary>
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
    static PricingItemCollection? Shipped => PricingItemCollection.ParseFromJsonString(Util.ReadFileFromResourceFolder(DefaultTable));

    public bool IsInitialized => pricingItemCollection?.IsValid == true;

    static string PathForLocalPricingData => Util.CombinePersistancePath(KeptTable);

    public PricingItem? GetItem(string itemName) => pricingItemCollection?.GetItem(itemName);

    /// <summary>Calls back exactly once. Workers read and save the table, because it is large.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec) => QNEngineManager.StartRoutine(Refresh(callback, timeoutInSec));

    IEnumerable<Wait> Refresh(Action? callback, int timeoutInSec)
    {
        string place = PathForLocalPricingData;
        Task<PricingItemCollection?> local = Web.Expect(Task.Run(() => GetLocalPricingDataCollection(place)));
        yield return Wait.For(local);

        ProjectManager? project = ProjectManager.GetInstance();
        ServerRequest request = new(project?.GameId, local.Result?.PricingListVersion ?? NoVersion, DeviceInfoManager.GetDeviceUniqueIdentifier());
        string? address = string.IsNullOrEmpty(project?.pricingToolUrl_v2) ? null : project.pricingToolUrl_v2 + Request;
        byte[]? reply = null;
        yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.WebRequest(address, QNJsonHelper.Serialize(request), timeoutInSec,
            (bytes, _) => reply = bytes, HTTPMethod.POST, "Pricing.RefreshPricingItems()->>")));

        Task<PricingItemCollection?> table = Web.Expect(Task.Run(() => MergerPricingDataCollections(local.Result, ReadServerReply(reply), place)));
        yield return Wait.For(table);
        try
        {
            pricingItemCollection = table.Result ?? Shipped;
        }
        finally
        {
            callback?.Invoke();
        }
    }

    static PricingItemCollection? ReadServerReply(byte[]? bytes)
    {
        if (Util.DecompressToString(CryptoUtil.DecryptBytes(bytes)) is not { } json)
            return null;

        Dump("Pricing_Server_Response.txt", json);
        return PricingItemCollection.ParseFromJsonString(json);
    }

    static PricingItemCollection? MergerPricingDataCollections(PricingItemCollection? local, PricingItemCollection? server, string place)
    {
        if (server is { IsError: false })
        {
            PricingItemCollection result = server.ShouldMergeWithLocalData && local != null ? local.Merge(server) : server;
            if (result.IsValid)
            {
                Save(result, place);
                return result;
            }
        }
        return local;
    }

    static PricingItemCollection? GetLocalPricingDataCollection(string place) =>
        PricingItemCollection.ParseFromJsonString(CryptoUtil.DecryptDataFromFile(place, "Pricing->>")) is { IsValid: true } table
            ? table : null;

    static void Save(PricingItemCollection table, string place)
    {
        string json = table.ToJsonString();
        Dump("Pricing_Local_Data.txt", json);
        if (CryptoUtil.EncryptData(json) is { } text)
            Util.WriteFileOnWorker(place, text);
    }

    static void Dump(string file, string json) => App.Post(() => Debug.SaveServerResponse(file, json));
}
