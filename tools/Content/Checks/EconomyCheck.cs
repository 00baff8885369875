namespace Clankdown.Tools;

/// <summary>Checks that players cannot make money by buying things and selling them again.</summary>
static class EconomyCheck
{
    public static void Find()
    {
        Dictionary<string, Row> prices = Table.Rows("prices").ToDictionary(row => row["item"]);
        float gold = prices.Values.Where(row => row["category"] == nameof(eProductCategory.GOLD_POINTS) && row.Number("digi") > 0).Min(Price);
        foreach (Row row in prices.Values)
            if (ShopData.Find(row["item"]) is { FullGoldPrice: > 0 } card && card.SellPrice > card.GoldPrice * gold)
                row.Wrong("gold", row["gold"], "is less than players get for it when they sell it again");
        Dictionary<string, float> worths = Table.Rows("pack_lists").GroupBy(thing => thing["list"]).ToDictionary(list => list.Key, list => list.Sum(Worth));
        foreach (IGrouping<string, Row> crate in Table.Rows("packs").GroupBy(row => row["pack"]))
        {
            float worth = crate.Sum(set => set.Number("chance_digi") / 100 * Enumerable.Range(1, 3).Sum(i => set.Number($"count_{i}") * worths[set[$"list_{i}"]]));
            if (prices.TryGetValue(crate.Key, out Row? price) && worth > Price(price))
                price.Wrong("digi", price["digi"], $"is less than the things in the crate sell for: {worth:0} on average");
        }
    }

    /// <summary>The price of a single item, in digi points.</summary>
    static float Price(Row item) => item.Number("digi") * (1 - item.Number("discount_digi") / 100) / item.Number("quantity");

    /// <summary>The selling price of a thing, times the chance to draw it from its list.</summary>
    static float Worth(Row thing) => thing.Number("weight") / 100
        * (thing["type"] == nameof(eRewardTypes.DigiPoint) ? thing.Number("value") : ShopData.Find(thing["value"])?.SellPrice ?? 0);
}
