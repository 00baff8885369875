namespace Clankdown.Rules;

/// <content>Parses the crates' file: marker lines, each followed by lines in a fixed order.</content>
public sealed partial class GachaSystem
{
    const string Path = "gacha_system/gacha_packs.txt", End = "#EOF";
    const string Global = "Global_Starts", PackBegins = "Pack_Starts", PackEnds = "Pack_Ends";
    const int Currencies = 3, Sets = 3;

    static readonly Dictionary<string, eGachaSet> SetMarkers = new()
    {
        ["Rare_Starts"] = eGachaSet.RARE,
        ["Medium_Starts"] = eGachaSet.MEDIUM,
        ["Common_Starts"] = eGachaSet.COMMON,
    };

    public void ReadDataFile()
    {
        packs.Clear();
        GameTable table = GameTable.Open(Path);
        GachaPack? open = null;
        string? marker = null;
        for (int i = 0; i < table.Lines.Length; i++)
        {
            string line = table.Lines[i].Trim();
            if (line == End)
                return;

            if (line.StartsWith('#'))
            {
                marker = ((string[])[Global, PackBegins, PackEnds, .. SetMarkers.Keys]).FirstOrDefault(line.Contains) ?? marker;
                if (marker == PackEnds && open != null)
                    packs.Add(open);
                if (marker is PackBegins or PackEnds)
                    open = null;
                continue;
            }

            if (marker == Global)
            {
                table.Line(i).Int(0, "number of packs", out noOfPacks);
                table.Line(i + 1).Int(0, "groups of a set", out noOfProductChoices);
            }
            else if (marker == PackBegins)
                open = ReadPack(table, i);
            else if (marker != null && open != null && SetMarkers.TryGetValue(marker, out eGachaSet kind))
                open.sets.Add(ReadSet(table, i, kind));
            marker = null;                                     // what follows has been read with this line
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
    GachaSet ReadSet(GameTable table, int line, eGachaSet kind)
    {
        GachaSet set = new() { eSet = kind };
        for (int i = 0; i < noOfProductChoices; i++)
        {
            TableRow head = table.Line(line++);
            if (!(head.Enum(0, "kind", out eProductCategory category) & head.Int(1, "how many", out int count)))
                break;
            GachaItems group = new() { eProduct = category, noOfProducts = count };
            if (count > 0)
                group.items = [.. ReadItems(table.Line(line++))];
            set.items.Add(group);
        }
        return set;
    }

    static IEnumerable<GachaItem> ReadItems(TableRow all)
    {
        foreach (TableRow item in all.Parts('$'))
            if (item.Count > 2 && item.Int(1, "quantity", out int quantity) & item.Int(2, "weight", out int weight))
                yield return new(item[0], quantity, weight);
    }

    static int[] Numbers(TableRow row, int from, int count)
    {
        int[] numbers = new int[count];
        for (int i = 0; i < count; i++)
            row.Int(from + i, "percentage", out numbers[i]);
        return numbers;
    }
}
