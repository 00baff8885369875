/*
 * Turns the crates and bundles of GachaSystem.Instance into two text files. Crates are blocks
 * between start and end markers: Pack writes the chances for each currency, then the sets, and
 * Group writes the draws within a set. Bundles take one line each.
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The contents of crates and bundles in their older formats.</summary>
static class PackFiles
{
    /// <summary>
    /// Zip pairs these names with a pack's sets by position and stops at the shorter list, so the
    /// order must match and a fourth set would be left out silently. Currencies depends on its
    /// order in the same way.
    /// </summary>
    static readonly string[] Sets = ["Rare", "Medium", "Common"];
    static readonly string[] Currencies = ["gold", "digi", "inapp"];

    public static IEnumerable<MadeFile> Make()
    {
        GachaSystem crates = GachaSystem.Instance;
        yield return new("gacha_system/gacha_packs.txt",
            [MadeFile.Note("packs", "pack_lists", "balance"), "#Global_Starts", $"{crates.packs.Count}", $"{Sets.Length}", "#Global_Ends", .. crates.packs.SelectMany(Pack), "#EOF"]);
        // Each gift adds three fields behind the bundle's number, so two gifts make a line of
        // seven.
        yield return new("gacha_system/PreDefinePackData.txt",
            [MadeFile.Note("bundles"), .. crates.Bundles.Values.Select(bundle =>
                string.Join(',', [$"{bundle.packId}", .. bundle.m_objPackContentsList.SelectMany(gift => (string[])[$"{gift.categoryName}", gift.itemName, $"{gift.quantity}"])]))]);
    }

    static IEnumerable<string> Pack(GachaPack pack) =>
    [
        "#Pack_Starts", $"{pack.packID}",
        .. Currencies.Zip(pack.currenciesProbablity, (currency, chances) => $"{currency},{string.Join(',', chances)}"),
        string.Join(',', pack.reducingPercentage),
        .. Sets.Zip(pack.sets).SelectMany(set => (string[])[$"#{set.First}_Starts", .. set.Second.SelectMany(Group), $"#{set.First}_Ends"]),
        "#Pack_Ends",
    ];

    /// <summary>A heading, then the things that may be drawn, if any are.</summary>
    static string[] Group(GachaItems group) =>
    [
        $"{group.items[0].Gift.categoryName},{group.noOfProducts}",
        .. group.noOfProducts == 0 ? [] : (string[])[string.Join('$', group.items.Select(item => $"{item.Gift.itemName},{item.Gift.quantity},{item.probablity}"))],
    ];
}
