namespace Clankdown.Tools;

/// <summary>What is in crates and fixed packs.</summary>
static class PackFiles
{
    const string Crates = "gacha_system/gacha_packs.txt", Fixed = "gacha_system/PreDefinePackData.txt";

    static readonly string[] Sets = ["Rare", "Medium", "Common"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IGrouping<string, Row>[] packs = [.. tables["packs"].GroupBy(r => r["pack"])];
        string choices = BalanceFiles.Rows(tables, $"{Crates} groups per set").Single(),
            cuts = BalanceFiles.Rows(tables, $"{Crates} cut by owned copies 1 2 3 4+").Single();
        yield return new("data/" + Crates,
            [MadeFile.Note("packs", "balance"), "#Global_Starts", packs.Length.ToString(),
                choices, "#Global_Ends", .. packs.SelectMany(pack => Pack(pack, cuts)), "#EOF"]);
        yield return new("data/" + Fixed, [MadeFile.Note("balance"), .. BalanceFiles.Rows(tables, Fixed)]);
    }

    static IEnumerable<string> Pack(IGrouping<string, Row> pack, string cuts) =>
    [
        "#Pack_Starts", pack.Key,
        Weights("gold", pack, "weight_gold"), Weights("digi", pack, "weight_digi"), Weights("inapp", pack, "weight_gold"), cuts,
        .. Sets.SelectMany(set => (IEnumerable<string>)[$"#{set}_Starts", .. Groups(pack, set), $"#{set}_Ends"]),
        "#Pack_Ends",
    ];

    static string Weights(string label, IEnumerable<Row> pack, string column) =>
        string.Join(',', [label, .. Sets.Select(set => Of(pack, set).First()[column])]);

    /// <summary>A heading for each group, then its things, unless none is ever drawn.</summary>
    static IEnumerable<string> Groups(IEnumerable<Row> pack, string set) =>
        Of(pack, set).GroupBy(r => r["group"])
            .SelectMany(group => (IEnumerable<string>)[$"{group.First()["category"]},{group.First()["count"]}", .. Things(group)]);

    static string[] Things(IEnumerable<Row> group) =>
        group.First()["count"] == "0" ? [] : [string.Join('$', group.Select(r => $"{r["item"]},{r["quantity"]},{r["weight"]}"))];

    static IEnumerable<Row> Of(IEnumerable<Row> pack, string set) => pack.Where(r => r["set"].Equals(set, StringComparison.OrdinalIgnoreCase));
}
