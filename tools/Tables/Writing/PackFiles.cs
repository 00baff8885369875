namespace Clankdown.Tools;

/// <summary>What is in crates and fixed packs.</summary>
static class PackFiles
{
    const string GroupsInSet = "3";

    static readonly string[] Sets = ["Rare", "Medium", "Common"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IGrouping<string, Row>[] packs = [.. tables["packs"].GroupBy(r => r["pack"])];
        string cuts = string.Join(',', ((string[])["owned_once", "owned_twice", "owned_3_times", "owned_4_times"]).Select(tables.Number));
        yield return new("data/gacha_system/gacha_packs.txt",
            [MadeFile.Note("packs", "balance"), "#Global_Starts", packs.Length.ToString(),
                GroupsInSet, "#Global_Ends", .. packs.SelectMany(pack => Pack(pack, cuts)), "#EOF"]);
        yield return new("data/gacha_system/PreDefinePackData.txt",
            [MadeFile.Note("bundles"), .. tables["bundles"].GroupBy(row => row["pack"]).Select(bundle =>
                string.Join(',', [bundle.Key, .. bundle.SelectMany(row => (string[])[row["category"], row["item"], row["quantity"]])]))]);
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
