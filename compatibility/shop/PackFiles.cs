namespace Clankdown.Compatibility;

/// <summary>The older files of crates and packs. The game reads packs.csv, pack_lists.csv and bundles.csv in their place, and ships these files for others.</summary>
public static class PackFiles
{
    const string Crates = "gacha_system/gacha_packs.txt", BundleFile = "gacha_system/PreDefinePackData.txt";
    const string Global = "Global_Starts", PackBegins = "Pack_Starts", PackEnds = "Pack_Ends", End = "#EOF";
    const int FieldsOfItem = 3;

    static readonly string[] Sets = ["Rare", "Medium", "Common"], Currencies = ["gold", "digi", "inapp"];
    static readonly string[] SetMarkers = [.. Sets.Select(set => $"{set}_Starts")];
    static readonly string[] Markers = [Global, PackBegins, PackEnds, .. SetMarkers];

    extension(GachaSystem crates)
    {
        /// <summary>Groups of each set.</summary>
        public int noOfProductChoices { get => Attached.Get(crates, 3); set => Attached.Set(crates, value); }

        /// <summary>Replaces all crates by those of the file: marker lines, each followed by lines in a fixed order.</summary>
        public void ReadDataFile()
        {
            crates.packs.Clear();
            GameTable table = GameTable.Open(Crates);
            GachaPack? open = null;
            for (int i = 0; i < table.Lines.Length && table.Lines[i].Trim() != End; i++)
                switch (Array.Find(Markers, marker => table.Lines[i].StartsWith('#') && table.Lines[i].Contains(marker)))
                {
                    case Global:
                        table.Line(First(i) + 1).Int(0, "groups of a set", out int groups);        // after the number of packs
                        crates.noOfProductChoices = groups;
                        break;
                    case PackBegins:
                        open = ReadPack(table, First(i));
                        break;
                    case PackEnds when open != null:
                        crates.packs.Add(open);
                        open = null;
                        break;
                    case { } set when SetMarkers.Contains(set):
                        open?.sets.Add(ReadSet(table, First(i), crates.noOfProductChoices));
                        break;
                }

            // behind the marker there may be comments
            int First(int marker) => Array.FindIndex(table.Lines, marker, line => !line.TrimStart().StartsWith('#')) is > 0 and var first ? first : table.Lines.Length;
        }

        /// <summary>Replaces the contents of the other packs by those of the file, a line for each.</summary>
        public void ReadBundles()
        {
            crates.Bundles.Clear();
            foreach (TableRow row in GameTable.Open(BundleFile).Rows())
            {
                if (row.Count < 2 || !row.Enum(0, "pack", out ePackCardID id))
                    continue;

                StructPackInfo pack = new() { packId = id };
                crates.Bundles[id] = pack;
                for (int i = 1; i + FieldsOfItem <= row.Count; i += FieldsOfItem)
                    if (row.Enum(i, "category", out eProductCategory category)
                        & row.Text(i + 1, "item", out string item) & row.Int(i + 2, "quantity", out int quantity))
                        pack.m_objPackContentsList.Add(Gift.Read(category, item, quantity));
            }
        }
    }

    /// <summary>Parses a crate: its name, the weights of its sets for each currency, and the reductions for copies.</summary>
    static GachaPack? ReadPack(GameTable table, int line)
    {
        if (!table.Line(line).Enum(0, "pack", out ePackCardID id))
            return null;

        GachaPack pack = new() { packID = id };
        for (int i = 1; i <= Currencies.Length; i++)
            if (table.Line(line + i) is var row && row.Count > Sets.Length)
                pack.currenciesProbablity.Add(Numbers(row, from: 1, Sets.Length));
        TableRow copies = table.Line(line + Currencies.Length + 1);
        if (copies.Count >= pack.reducingPercentage.Length)
            pack.reducingPercentage = Numbers(copies, from: 0, pack.reducingPercentage.Length);
        return pack;
    }

    /// <summary>Groups of two lines: what and how many, then the things themselves. If nothing is drawn, there is no second line.</summary>
    static GachaItems[] ReadSet(GameTable table, int line, int groups)
    {
        List<GachaItems> set = [];
        for (int i = 0; i < groups; i++)
        {
            TableRow head = table.Line(line++);
            if (!(head.Enum(0, "kind", out eProductCategory category) & head.Int(1, "how many", out int count)))
                break;
            set.Add(new(count, count > 0 ? [.. ReadItems(table.Line(line++), category)] : []));
        }
        return [.. set];
    }

    static IEnumerable<GachaItem> ReadItems(TableRow all, eProductCategory category)
    {
        foreach (TableRow item in all.Parts('$'))
            if (item.Count > 2 && item.Int(1, "quantity", out int quantity) & item.Int(2, "weight", out int weight))
                yield return new(Gift.Read(category, item[0], quantity), weight);
    }

    static int[] Numbers(TableRow row, int from, int count)
    {
        int[] numbers = new int[count];
        for (int i = 0; i < count; i++)
            row.Int(from + i, "percentage", out numbers[i]);
        return numbers;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        GachaSystem crates = GachaSystem.Instance;
        yield return new(Crates,
            [MadeFile.Note("packs", "pack_lists", "balance"), "#Global_Starts", $"{crates.packs.Count}", $"{Sets.Length}", "#Global_Ends", .. crates.packs.SelectMany(Pack), "#EOF"]);
        yield return new(BundleFile,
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
