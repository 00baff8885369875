namespace Clankdown.Compatibility;

/// <summary>The older files of crates and packs. The game reads packs.csv, pack_lists.csv and bundles.csv in their place, and ships these files for others.</summary>
public static class PackFiles
{
    const string Crates = "gacha_system/gacha_packs.txt", BundleFile = "gacha_system/PreDefinePackData.txt";
    const string Global = "Global_Starts", PackBegins = "Pack_Starts", PackEnds = "Pack_Ends", End = "#EOF";
    const int Currencies = 3, Sets = 3, FieldsOfItem = 3;

    static readonly string[] SetMarkers = ["Rare_Starts", "Medium_Starts", "Common_Starts"];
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
        for (int i = 1; i <= Currencies; i++)
            if (table.Line(line + i) is { Count: > Sets } row)
                pack.currenciesProbablity.Add(Numbers(row, from: 1, Sets));
        TableRow copies = table.Line(line + Currencies + 1);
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
}
