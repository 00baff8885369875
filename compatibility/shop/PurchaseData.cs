namespace Clankdown.Compatibility;

/// <summary>
/// Prices for unlocking the second and third special of a robot early, as older scripts know them: from config/purchasedata.txt.
/// The game reads special_unlocks.csv in its place, and ships this file for others.
/// </summary>
public sealed class PurchaseData
{
    const string Path = "config/purchasedata.txt";

    static readonly string[] Keys =
    [
        "SP_2_BRONZE_UNLOCK", "SP_2_SILVER_UNLOCK", "SP_2_GOLD_UNLOCK",
        "SP_3_BRONZE_UNLOCK", "SP_3_SILVER_UNLOCK", "SP_3_GOLD_UNLOCK",
    ];

    static readonly string[] Currencies = ["GOLD_POINTS", "DIGI_POINTS"];

    public Dictionary<string, purchaseItem> itemList = [];
    public int maxLevels;

    public PurchaseData() => ReadFile();

    public static PurchaseData Instance => App.State<PurchaseData>();

    public static void Init() => _ = Instance;

    public purchaseItem? GetSpUnlockCost(string key) => itemList.GetValueOrDefault(key);

    void ReadFile()
    {
        GameTable table = GameTable.Open(Path);
        foreach (TableRow line in table.Rows().Where(line => line[0] == "MaxLevels"))
            line.Int(1, line[0], out maxLevels);
        foreach ((string marker, List<TableRow> rows) in table.Sections())
            if (marker == "_DATA_START" && ReadItem(rows) is { } item)
                itemList[item.itemName] = item;
    }

    static purchaseItem? ReadItem(List<TableRow> rows)
    {
        purchaseItem? item = null;
        foreach (TableRow line in rows)
        {
            int currency = Array.IndexOf(Currencies, line[0]);
            if (Keys.Contains(line[0]))
                item = new purchaseItem(line[0]);
            else if (item != null && currency >= 0)
                item.itemPrices[currency] = Prices(line);
        }
        return item;
    }

    static List<int> Prices(TableRow line)
    {
        List<int> prices = [];
        for (int level = 1; level < line.Count; level++)
        {
            line.Int(level, $"price at level {level}", out int price);
            prices.Add(price);
        }
        return prices;
    }
}

/// <summary>The price of unlocking a special early, by the robot's level.</summary>
public sealed class purchaseItem(string name)
{
    public string itemName = name;

    /// <summary>Gold prices, then digi prices; level 1 comes first.</summary>
    public List<int>[] itemPrices = [[], []];
}
