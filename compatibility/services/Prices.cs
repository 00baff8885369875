namespace Clankdown.Compatibility;

/// <summary>The price table, from whichever of the two price services the configuration names. The game itself has none: it reads prices.csv.</summary>
public sealed class PricingPlugin
{
    public static PricingPlugin Instance => App.State<PricingPlugin>();

    /// <summary>The older service is used if it has an address, unless the newer one has one, too, and a variable switches that on.</summary>
    public bool ShouldUseOldPlugin { get; } = ProjectManager.GetInstance() is { pricingToolUrl.Length: > 0 } project
        && (string.IsNullOrEmpty(project.pricingToolUrl_v2) || GameVariableAPI.GetVariableValue("QN_SHOULD_USE_NEW_PRICING_PLUGIN")?.ToLowerInvariant() != "true");

    public bool IsInitialized => ShouldUseOldPlugin ? PricingTool.Instance.GetItems is { Count: > 0 } : Pricing.Instance.IsInitialized;

    /// <summary>Calls back exactly once.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec)
    {
        if (ShouldUseOldPlugin)
            PricingTool.Instance.Initialize(_ => callback?.Invoke());
        else
            Pricing.Instance.RefreshPricingItems(callback, timeoutInSec);
    }

    public PricingItem? GetItem(string itemName) =>
        !IsInitialized ? null : ShouldUseOldPlugin ? PricingTool.Instance.GetItems!.GetValueOrDefault(itemName)?.ToPricingItem() : Pricing.Instance.GetItem(itemName);
}

/// <summary>The older price service: asks for the list's version first, and for the list only if that has changed.</summary>
public sealed class PricingTool
{
    const string VersionKey = "QN_PRICING_DATA_VERSION", NoVersion = "0.0.0";

    public static PricingTool Instance => App.State<PricingTool>();

    /// <summary>All items by name; null before the first refresh.</summary>
    public Dictionary<string, Item>? GetItems { get; private set; }

    static string PathUpdatedPricingData => Util.CombinePersistancePath("item_data.bin");

    public static void ResetPricingData() => SetLocalItemShopVersion(NoVersion);
    public static string GetLocalItemShopVersion() => QNPlayerPref.GetString(VersionKey, NoVersion);
    public static void SetLocalItemShopVersion(string version) => QNPlayerPref.SetString(VersionKey, version);

    /// <summary>Calls back exactly once.</summary>
    public void Initialize(Action<Dictionary<string, Item>?> callback) => QNEngineManager.StartRoutine(RefreshPricingData(callback));

    IEnumerable<Wait> RefreshPricingData(Action<Dictionary<string, Item>?> callback)
    {
        string? version = null;
        Dictionary<string, Item>? received = null;
        yield return Ask("getVersion", "GetVersion", reply => version = QNJsonHelper.Deserialize<VersionReply>(reply)?.Version);
        if (version != null && version != GetLocalItemShopVersion())
            yield return Ask("getItemData", "GetAllItems", reply => received = ReadList(reply));
        if (received is { Count: > 0 } && Util.WriteFile(PathUpdatedPricingData, CryptoUtil.EncryptData(QNJsonHelper.Serialize(received))!))
            SetLocalItemShopVersion(version!);

        GetItems = received is { Count: > 0 } ? received
            : QNJsonHelper.Deserialize<Dictionary<string, Item>>(CryptoUtil.DecryptDataFromFile(PathUpdatedPricingData, "PricingTool->>"))
                ?? ReadList(Util.ReadFileFromResourceFolder("data/pricing_tool_data/pricing_data_android"));
        callback(GetItems);
    }

    /// <summary>Decrypts the reply; null if there was none.</summary>
    static Wait Ask(string request, string action, Action<string?> take)
    {
        ProjectManager? project = ProjectManager.GetInstance();
        string? body = QNJsonHelper.Serialize(new
        {
            Action = action,
            project?.GameId,
            UniqueIdentifier = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            GameVersion = GetLocalItemShopVersion(),
        });
        return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.WebRequest(NetworkUtil.Address(project?.pricingToolUrl, request), body, 10,
            (bytes, _) => take(CryptoUtil.DecryptData(Util.Text(bytes))), HTTPMethod.POST, "PricingTool->>")));
    }

    /// <summary>The service escapes the quotes of its JSON. If several items share a name, the first counts.</summary>
    static Dictionary<string, Item>? ReadList(string? reply) => QNJsonHelper.Deserialize<ListReply>(reply?.Replace("\\\"", "\"").Trim('"'))?.Items?
        .Where(item => item is { ItemName.Length: > 0 }).DistinctBy(item => item.ItemName).ToDictionary(item => item.ItemName);

    sealed record VersionReply(string? Version);

    sealed record ListReply(List<Item>? Items);
}

/// <summary>A product in the format of the older price service: flags are "y", and prices, currencies and further texts are numbered.</summary>
public sealed class Item
{
    public long ItemId { get; init; }
    public string? Category { get; init; }
    public string? newItem { get; init; }
    public string? HotSelling { get; init; }
    public string ItemName { get; init; } = "";
    public string? OnSale { get; init; }
    public string? IsDiscounted { get; init; }
    public string? DiscountValue { get; init; }
    public Dictionary<string, string>? Currency { get; init; }
    public Dictionary<string, int>? Price { get; init; }
    public int Order { get; init; }
    public int Quantity { get; init; }

    /// <summary>"Extra_1" to "Extra_10".</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Extras { get; set; }

    /// <summary>Prices by currency. If a currency is there twice, its first price counts.</summary>
    public Dictionary<string, int> MapPriceWithCurrency()
    {
        Dictionary<string, int> prices = [];
        for (int i = 1; i <= 11; i++)
            if (Currency?.GetValueOrDefault($"Currency{i}") is { Length: > 0 } currency)
                prices.TryAdd(currency, Price?.GetValueOrDefault($"Price{i}") ?? 0);
        return prices;
    }

    public PricingItem ToPricingItem() => new()
    {
        Name = ItemName,
        CategoryName = Category,
        Discount = DiscountValue,
        IsNewItem = Is(newItem),
        IsHotSale = Is(HotSelling),
        IsOnSale = Is(OnSale),
        IsOnDiscount = Is(IsDiscounted),
        Quantity = Quantity,
        Order = Order,
        currencies = QNJsonHelper.Serialize(MapPriceWithCurrency()),
        extras = QNJsonHelper.Serialize(Extras),
    };

    static bool Is(string? flag) => flag?.ToLowerInvariant() == "y";
}

/// <summary>Fetches the price table. Without an answer the last one is used, or the one that ships with the game.</summary>
public sealed class Pricing
{
    PricingItemCollection? pricingItemCollection;

    public static Pricing Instance => App.State<Pricing>();

    public bool IsInitialized => pricingItemCollection?.IsValid == true;
    public PricingItem? GetItem(string itemName) => pricingItemCollection?.GetItem(itemName);

    /// <summary>Calls back exactly once. Workers read and save the table, because it is large.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec) => QNEngineManager.StartRoutine(Refresh(callback, timeoutInSec));

    IEnumerable<Wait> Refresh(Action? callback, int timeoutInSec)
    {
        string place = Util.CombinePersistancePath("items_data_v2.bin");
        Task<PricingItemCollection?> local = App.Expect(Task.Run(() => GetLocalPricingDataCollection(place)));
        yield return Wait.For(local);

        ProjectManager? project = ProjectManager.GetInstance();
        ServerRequest request = new(project?.GameId, local.Result?.PricingListVersion ?? -1, DeviceInfoManager.GetDeviceUniqueIdentifier());
        byte[]? reply = null;
        yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.WebRequest(NetworkUtil.Address(project?.pricingToolUrl_v2, "getItemData2.0"), QNJsonHelper.Serialize(request), timeoutInSec,
            (bytes, _) => reply = bytes, HTTPMethod.POST, "Pricing.RefreshPricingItems()->>")));

        Task<PricingItemCollection?> table = App.Expect(Task.Run(() => MergerPricingDataCollections(local.Result, ReadServerReply(reply), place)));
        yield return Wait.For(table);
        try
        {
            pricingItemCollection = table.Result ?? PricingItemCollection.ParseFromJsonString(Util.ReadFileFromResourceFolder("data/pricing_tool_data/pricing_data_android_v2"));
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
        PricingItemCollection? result = server is { IsError: false, ShouldMergeWithLocalData: true } && local != null ? local.Merge(server) : server;
        if (result is not { IsValid: true })
            return local;

        Save(result, place);
        return result;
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

    sealed record ServerRequest(
        [property: JsonPropertyName("gameId")] string? GameId,
        [property: JsonPropertyName("serverItemVersion"), JsonConverter(typeof(PointedNumberConverter))] double LocalPricingDataVersion,
        [property: JsonPropertyName("deviceId")] string? DeviceId);
}

/// <summary>The price table: every product, some with other values for certain groups of players, as in an A/B test.</summary>
public sealed class PricingItemCollection
{
    const string Everybody = "0";

    /// <summary>The groups that this player belongs to. The first one for which a product has own values is used.</summary>
    [JsonPropertyName("userCohortIds")] public List<int>? userCohortIds { get; set; }
    [JsonPropertyName("serverItemVersion")] public double PricingListVersion { get; set; }
    [JsonPropertyName("error")] public bool IsError { get; set; }

    /// <summary>Whether it contains only the changes to an earlier table.</summary>
    [JsonPropertyName("shouldMergeWithLocalData")] public bool ShouldMergeWithLocalData { get; set; }
    [JsonPropertyName("items")] public Dictionary<string, Dictionary<string, PricingItem?>?>? Items { get; set; }

    [JsonIgnore] public bool IsValid => !IsError && Items != null;

    public static PricingItemCollection? ParseFromJsonString(string? json) => QNJsonHelper.Deserialize<PricingItemCollection>(json);

    public PricingItem? GetItem(string itemName)
    {
        if (Items?.GetValueOrDefault(itemName) is not { } variants)
            return null;

        string? group = userCohortIds?.Select(cohort => $"{cohort}")
            .FirstOrDefault(cohort => cohort != Everybody && variants.GetValueOrDefault(cohort) != null);
        PricingItem? item = variants.GetValueOrDefault(group ?? Everybody);
        item?.Name = itemName;
        return item;
    }

    /// <summary>Merges the other table into this one, product by product.</summary>
    public PricingItemCollection Merge(PricingItemCollection? other)
    {
        if (other == null)
            return this;

        userCohortIds = other.userCohortIds;
        PricingListVersion = other.PricingListVersion;
        IsError = other.IsError;
        foreach (var (name, variants) in other.Items ?? [])
            (Items ??= [])[name] = variants;
        return this;
    }

    public string ToJsonString() => QNJsonHelper.Serialize(this, PricingItem.WithoutDefaults)!;
    public override string ToString() => ToJsonString();
}

/// <summary>For a service that distinguishes types of numbers: a whole one is written with a decimal point, "-1.0".</summary>
sealed class PointedNumberConverter : JsonConverter<double>
{
    const string Format = "0.0##############";

    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
        writer.WriteRawValue(value.ToString(Format, CultureInfo.InvariantCulture));
}
