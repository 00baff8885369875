namespace Clankdown.Compatibility;

/// <summary>The older price service: asks for the list's version first, and for the list only if that has changed.</summary>
public sealed class PricingTool
{
    const string VersionKey = "QN_PRICING_DATA_VERSION";
    const string NoVersion = "0.0.0";
    const string KeptList = "item_data.bin";
    const string DefaultList = "data/pricing_tool_data/pricing_data_android";
    const int Seconds = 10;

    sealed record VersionReply(string? Version);

    sealed record ListReply(List<Item>? Items);

    string? serverPricingVersion;

    public static PricingTool Instance => Single<PricingTool>.It ??= new();

    /// <summary>All items by name; null before the first refresh.</summary>
    public Dictionary<string, Item>? GetItems { get; private set; }

    static string PathUpdatedPricingData => Util.CombinePersistancePath(KeptList);

    public static void ResetPricingData() => SetLocalItemShopVersion(NoVersion);
    public static string GetLocalItemShopVersion() => QNPlayerPref.GetString(VersionKey, NoVersion);
    public static void SetLocalItemShopVersion(string version) => QNPlayerPref.SetString(VersionKey, version);

    /// <summary>Calls back exactly once.</summary>
    public void Initialize(Action<Dictionary<string, Item>?> callback) => QNEngineManager.StartRoutine(RefreshPricingData(callback));

    IEnumerable<Wait> RefreshPricingData(Action<Dictionary<string, Item>?> callback)
    {
        yield return Ask("getVersion", "GetVersion",
            reply => serverPricingVersion = QNJsonHelper.Deserialize<VersionReply>(reply)?.Version ?? serverPricingVersion);

        Dictionary<string, Item>? received = null;
        if (serverPricingVersion != GetLocalItemShopVersion())
            yield return Ask("getItemData", "GetAllItems", reply => received = ReadList(reply));

        if (received is { Count: > 0 })
            Keep(received);
        else
            received = QNJsonHelper.Deserialize<Dictionary<string, Item>>(CryptoUtil.DecryptDataFromFile(PathUpdatedPricingData, "PricingTool->>"))
                ?? ReadList(Util.ReadFileFromResourceFolder(DefaultList));

        GetItems = received;
        callback(received);
    }

    void Keep(Dictionary<string, Item> items)
    {
        bool isKept = CryptoUtil.EncryptData(QNJsonHelper.Serialize(items)) is { } text && Util.WriteFile(PathUpdatedPricingData, text);
        if (isKept && !string.IsNullOrEmpty(serverPricingVersion))
            SetLocalItemShopVersion(serverPricingVersion);
    }

    /// <summary>Decrypts the reply; null if there was none.</summary>
    static Wait Ask(string request, string action, Action<string?> take)
    {
        ProjectManager? project = ProjectManager.GetInstance();
        Dictionary<string, string?> body = new()
        {
            ["Action"] = action,
            ["GameId"] = project?.GameId,
            ["UniqueIdentifier"] = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            ["GameVersion"] = GetLocalItemShopVersion(),
        };
        string? address = string.IsNullOrEmpty(project?.pricingToolUrl) ? null : project.pricingToolUrl + request;
        return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.WebRequest(address, QNJsonHelper.Serialize(body), Seconds,
            (bytes, _) => take(CryptoUtil.DecryptData(Util.Text(bytes))), HTTPMethod.POST, "PricingTool->>")));
    }

    /// <summary>The service escapes the quotes of its JSON. If several items share a name, the first counts.</summary>
    static Dictionary<string, Item>? ReadList(string? reply) =>
        QNJsonHelper.Deserialize<ListReply>(reply?.Replace("\\\"", "\"").Trim('"'))?.Items?
            .Where(item => item is { ItemName.Length: > 0 }).DistinctBy(item => item.ItemName).ToDictionary(item => item.ItemName);
}
