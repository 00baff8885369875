namespace Clankdown.Tools;

/// <summary>Checks that buying and selling in a circle makes nobody rich, and that packs are worth their price.</summary>
static class EconomyCheck
{
    const float GoldCosts = 44;              // digi points that a gold point costs at least, and more than it saves on any thing
    const float GoldBringsBack = 5;          // digi points that a gold point spent on a thing brings back at most when that is sold
    const float CrateBringsBack = 0.25f;     // share of its price that the things in a crate sell for at most

    const int FieldsOfThing = 3;             // of a pack that is not drawn

    public static void Find(DesignTables tables)
    {
        Dictionary<string, Row> prices = tables["prices"].ToDictionary(r => r["item"]);
        foreach (Row row in prices.Values)
        {
            float gold = row.Number("gold"), digi = row.Number("digi"), sell = row.Number("sell"), quantity = row.Number("quantity");
            if (row["category"] == nameof(eProductCategory.GOLD_POINTS) && digi > 0 && digi / quantity < GoldCosts)
                row.Wrong("digi", row["digi"], $"sells a gold point for less than {GoldCosts} digi points");
            if (gold > 0 && digi / gold > GoldCosts)
                row.Wrong("gold", row["gold"], $"saves more than {GoldCosts} digi points with each gold point, which costs no more");
            if (sell > digi && digi > 0)
                row.Wrong("sell", row["sell"], "is more than it costs");
            if (gold > 0 && sell / gold > GoldBringsBack)
                row.Wrong("sell", row["sell"], $"brings back more than {GoldBringsBack} digi points for each gold point");
        }
        foreach (IGrouping<string, Row> crate in tables["packs"].GroupBy(r => r["pack"]))
            if (prices.TryGetValue(crate.Key, out Row? price) && Worth(crate, prices) > CrateBringsBack * price.Number("digi"))
                price.Wrong("digi", price["digi"], $"is too little for a crate whose things sell for {Worth(crate, prices):0}");
        foreach (Row pack in tables["balance"].Where(r => r["section"].Contains("PreDefinePackData", StringComparison.Ordinal)))
            if (pack["row"].Split(',') is [var name, .. var things] && prices.TryGetValue(name, out Row? price)
                && Price(price) > things.Chunk(FieldsOfThing).Sum(thing => Price(thing, prices)))
                price.Wrong("digi", price["digi"], "is more than the things in the pack cost one by one");
    }

    /// <summary>What one of them is sold for, in digi points.</summary>
    static float Price(Row item) => item.Number("digi") * (1 - item.Number("discount_digi") / 100) / item.Number("quantity");

    /// <summary>A thing in a pack: its kind, its name, how many.</summary>
    static float Price(string[] thing, Dictionary<string, Row> prices) =>
        thing is [_, var name, var count] && prices.TryGetValue(name, out Row? price) ? Price(price) * Numeral.Read(count) : 0;

    /// <summary>What the things in a crate sell for on average.</summary>
    static float Worth(IEnumerable<Row> crate, Dictionary<string, Row> prices) =>
        crate.Sum(r => r.Number("weight_digi") / 100 * r.Number("count") * r.Number("weight") / 100 * Worth(r, prices));

    static float Worth(Row thing, Dictionary<string, Row> prices) => thing["category"] switch
    {
        nameof(eProductCategory.DIGI_POINTS) => thing.Number("quantity"),
        nameof(eProductCategory.ROBOT_CARD) or nameof(eProductCategory.SUPPORT_CARD) when prices.TryGetValue(thing["item"], out Row? price) =>
            price.Number("sell"),
        _ => 0,
    };
}
