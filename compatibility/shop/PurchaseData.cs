namespace Clankdown.Compatibility;

/// <summary>Prices for unlocking the second and third special of a robot early, by names such as "SP_2_GOLD_UNLOCK".</summary>
public sealed class PurchaseData
{
    public readonly Dictionary<string, purchaseItem> itemList = Table.Rows("special_unlocks")
        .GroupBy(row => $"SP_{row["special"]}_{row["grade"]}_UNLOCK".ToUpperInvariant(), row => row)
        .ToDictionary(levels => levels.Key, levels => new purchaseItem(levels.Key) { itemPrices = [Prices(levels, "gold"), Prices(levels, "digi")] });

    public int maxLevels = MostLevels;

    const int MostLevels = 30;

    public static PurchaseData Instance => App.State<PurchaseData>();

    public static void Init() => _ = Instance;

    public purchaseItem? GetSpUnlockCost(string key) => itemList.GetValueOrDefault(key);

    /// <summary>The price of the last level fills the unused places behind it.</summary>
    static List<int> Prices(IEnumerable<Row> levels, string currency) =>
        [.. levels.Concat(Enumerable.Repeat(levels.Last(), MostLevels)).Take(MostLevels).Select(level => level.Int(currency, out int price) ? price : 0)];
}

/// <summary>The price of unlocking a special early, by the robot's level.</summary>
public sealed class purchaseItem(string name)
{
    public string itemName = name;

    /// <summary>Gold prices, then digi prices; level 1 comes first.</summary>
    public List<int>[] itemPrices = [[], []];
}
