namespace Clankdown.Compatibility.Files;

/// <summary>The contents of crates and bundles in their older formats. The game reads the tables itself.</summary>
static class PackFiles
{
    const int Groups = 3;       // of things in each set

    public static IEnumerable<MadeFile> Make()
    {
        IGrouping<string, Row>[] packs = [.. Table.Rows("packs").GroupBy(r => r["pack"])];
        ILookup<string, Row> lists = Table.Rows("pack_lists").ToLookup(row => row["list"]);
        string cuts = string.Join(',', ((string[])["OwnedLessLikely_1", "OwnedLessLikely_2", "OwnedLessLikely_3", "OwnedLessLikely_4"]).Select(BalanceFiles.Number));
        yield return new("gacha_system/gacha_packs.txt",
            [MadeFile.Note("packs", "pack_lists", "balance"), "#Global_Starts", $"{packs.Length}", $"{Groups}", "#Global_Ends",
                .. packs.SelectMany(pack => Pack(pack, cuts, lists)), "#EOF"]);
        yield return new("gacha_system/PreDefinePackData.txt",
            [MadeFile.Note("bundles"), .. Table.Rows("bundles").GroupBy(row => row["pack"]).Select(bundle =>
                string.Join(',', [bundle.Key, .. bundle.SelectMany(row => (string[])[row["category"], row["item"], row["quantity"]])]))]);
    }

    static IEnumerable<string> Pack(IGrouping<string, Row> pack, string cuts, ILookup<string, Row> lists) =>
    [
        "#Pack_Starts", pack.Key,
        Chances("gold", pack, "chance_gold"), Chances("digi", pack, "chance_digi"), Chances("inapp", pack, "chance_gold"), cuts,
        .. pack.SelectMany(set => (string[])
        [
            $"#{Title(set["set"])}_Starts",
            .. Enumerable.Range(1, Groups).SelectMany(i => Group(set[$"count_{i}"], [.. lists[set[$"list_{i}"]]])),
            $"#{Title(set["set"])}_Ends",
        ]),
        "#Pack_Ends",
    ];

    /// <summary>"RARE" is "Rare" there.</summary>
    static string Title(string set) => set[0] + set[1..].ToLowerInvariant();

    static string Chances(string label, IEnumerable<Row> sets, string column) => string.Join(',', [label, .. sets.Select(set => set[column])]);

    /// <summary>A heading, then the things that may be drawn, if any are.</summary>
    static string[] Group(string count, Row[] things) =>
    [
        $"{things[0]["category"]},{count}",
        .. count == "0" ? [] : (string[])[string.Join('$', things.Select(row => $"{row["item"]},{row["quantity"]},{row["weight"]}"))],
    ];
}
