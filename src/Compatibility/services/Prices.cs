namespace Clankdown.Compatibility;

/// <summary>The price table, from whichever of the two price services the configuration names. The game itself only uses <see cref="Pricing"/>.</summary>
public sealed class PricingPlugin
{
    const string Variable = "QN_SHOULD_USE_NEW_PRICING_PLUGIN";

    bool? shouldUseOldPlugin;

    public static PricingPlugin Instance => Single<PricingPlugin>.It ??= new();

    /// <summary>Decided once for each run: the older service is used if it has an address, unless the newer one has one, too, and a variable switches that on.</summary>
    public bool ShouldUseOldPlugin => shouldUseOldPlugin ??= IsOldOneWanted(ProjectManager.GetInstance());

    public bool IsInitialized => ShouldUseOldPlugin ? PricingTool.Instance.GetItems is { Count: > 0 } : Pricing.Instance.IsInitialized;

    /// <summary>Calls back exactly once.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec)
    {
        if (ShouldUseOldPlugin)
            PricingTool.Instance.Initialize(_ => callback?.Invoke());
        else
            Pricing.Instance.RefreshPricingItems(callback, timeoutInSec);
    }

    public PricingItem? GetItem(string itemName)
    {
        if (!IsInitialized)
        {
            Debug.Log("The price table is not initialised");
            return null;
        }
        return ShouldUseOldPlugin ? PricingTool.Instance.GetItems!.GetValueOrDefault(itemName)?.ToPricingItem() : Pricing.Instance.GetItem(itemName);
    }

    static bool IsOldOneWanted(ProjectManager? project) =>
        !string.IsNullOrEmpty(project?.pricingToolUrl)
        && (string.IsNullOrEmpty(project.pricingToolUrl_v2) || !"true".Equals(GameVariableAPI.GetVariableValue(Variable), StringComparison.OrdinalIgnoreCase));
}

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

/// <summary>A product in the format of the older price service: flags are "y", and prices and currencies are numbered.</summary>
public sealed class Item
{
    const string Yes = "y";
    const int Currencies = 11;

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
    public string? Extra_1 { get; init; }
    public string? Extra_2 { get; init; }
    public string? Extra_3 { get; init; }
    public string? Extra_4 { get; init; }
    public string? Extra_5 { get; init; }
    public string? Extra_6 { get; init; }
    public string? Extra_7 { get; init; }
    public string? Extra_8 { get; init; }
    public string? Extra_9 { get; init; }
    public string? Extra_10 { get; init; }

    /// <summary>Prices by currency. If a currency is there twice, its first price counts.</summary>
    public Dictionary<string, int> MapPriceWithCurrency()
    {
        Dictionary<string, int> prices = [];
        for (int i = 1; i <= Currencies; i++)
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
        extras = QNJsonHelper.Serialize(ExtraTexts.Index().ToDictionary(extra => $"Extra_{extra.Index + 1}", extra => extra.Item)),
    };

    string?[] ExtraTexts => [Extra_1, Extra_2, Extra_3, Extra_4, Extra_5, Extra_6, Extra_7, Extra_8, Extra_9, Extra_10];

    static bool Is(string? flag) => Yes.Equals(flag, StringComparison.OrdinalIgnoreCase);
}
