/*
 * Reads a price table once, when Instance is first asked for, and keeps it in a dictionary that
 * GetSpUnlockCost searches by key. ReadFile walks the rows and fills an item between a start row
 * and an end row, while Prices turns one row into a list. ClearInstance drops the object, so the
 * next use of Instance reads the table again.
 */
namespace Clankdown.Game;

/// <summary>Prices for opening the second and third special of a robot before its level does.</summary>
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

    PurchaseData() => ReadFile();

    public static PurchaseData Instance => Single<PurchaseData>.It ??= new();

    public static void Init() => _ = Instance;
    public static void ClearInstance() => Single<PurchaseData>.It = null;

    public purchaseItem? GetSpUnlockCost(string key) => itemList.GetValueOrDefault(key);

    void ReadFile()
    {
        string? block = null;
        purchaseItem? item = null;
        foreach (TableRow line in GameTable.Open(Path).Rows())
        {
            string key = line[0];
            if (key == "MaxLevels")
            {
                line.Int(1, key, out maxLevels);
            }
            else if (block == null)
            {
                if (key.Contains("_DATA_START", StringComparison.Ordinal))
                    (block, item) = (key, null);
            }
            else if (key.Contains("_DATA_END", StringComparison.Ordinal))
            {
                // An item is stored only when its block ends, so a last block without an end row
                // adds nothing. Of two keys in one block the later is kept, and a later block
                // replaces an item of the same name.
                if (item != null)
                    itemList[item.itemName] = item;
                block = null;
            }
            else if (block == "_DATA_START")
            {
                if (Keys.Contains(key))
                    item = new purchaseItem(key);
                else if (item != null && Array.IndexOf(Currencies, key) is >= 0 and var currency)
                    item.itemPrices[currency] = Prices(line);
            }
        }
    }

    static List<int> Prices(TableRow line)
    {
        List<int> prices = [];
        // Column 0 holds the currency, so the price in column 1 lands at index 0 of the list.
        for (int level = 1; level < line.Count; level++)
        {
            line.Int(level, $"price at level {level}", out int price);
            prices.Add(price);
        }
        return prices;
    }
}
