namespace Clankdown.Rules;

/// <summary>
/// Packs: those with fixed contents, and crates (loot boxes) with random ones: first how rare the crate is, then the things themselves from each of its groups.
/// Robots of which the player owns more copies are less likely. There is no pity timer.
/// </summary>
public sealed class GachaSystem
{
    /// <summary>The rarity of a pack's contents.</summary>
    public enum eGachaSet
    {
        NONE = -1,
        RARE,
        MEDIUM,
        COMMON,
        MAX,
    }

    const int Whole = 100;
    const int Groups = 3;       // of things in each set

    public List<GachaPack> packs = [];

    /// <summary>The contents of packs that are not random.</summary>
    public readonly Dictionary<ePackCardID, StructPackInfo> Bundles = [];

    /// <summary>Crates are in packs.csv, with a row for each set; pack_lists.csv has the things that they draw from. All other packs are in bundles.csv.</summary>
    public GachaSystem()
    {
        foreach (Row row in Table.Rows("bundles"))
            if (row.Enum("pack", out ePackCardID pack) & row.Enum("category", out eProductCategory category)
                & row.Text("item", out string item) & row.Int("quantity", out int quantity))
            {
                Bundles.TryAdd(pack, new() { packId = pack });
                Bundles[pack].m_objPackContentsList.Add(Gift.Read(category, item, quantity));
            }
        Dictionary<string, GachaItems> lists = Table.Rows("pack_lists").GroupBy(row => row["list"]).ToDictionary(list => list.Key, ReadList);
        foreach (IGrouping<string, Row> sets in Table.Rows("packs").GroupBy(row => row["pack"]))
        {
            if (!sets.First().Enum("pack", out ePackCardID id))
                continue;

            int[] gold = Chances(sets, "chance_gold"), digi = Chances(sets, "chance_digi");
            packs.Add(new()
            {
                packID = id,
                currenciesProbablity = [gold, digi, gold],
                reducingPercentage = Balance.OwnedLessLikely,
                sets = [.. sets.Select(set => ReadSet(set, lists))],
            });
        }
    }

    public static GachaSystem Instance => App.State<GachaSystem>();

    /// <summary>Whether a pack is a crate; all others have fixed contents.</summary>
    public static bool IsCrate(ePackCardID pack) => pack is >= ePackCardID.GACHA_PACK_1 and <= ePackCardID.GACHA_PACK_16;

    /// <summary>The key of the text that says what a crate may contain.</summary>
    public static string ContentTerm(ePackCardID crate) => crate switch
    {
        ePackCardID.GACHA_PACK_1 => "gacha_pack_content_gold",
        ePackCardID.GACHA_PACK_2 => "gacha_pack_content_silver",
        ePackCardID.GACHA_PACK_3 => "gacha_pack_content_bronze",
        _ => $"{crate}_content",
    };

    /// <summary>What players read about a crate's contents. {0}, {1} and {2} are the chances of its sets for gold points, {3}, {4} and {5} for digi points.</summary>
    public string ContentsOf(ePackCardID crate) =>
        Texts.Say(string.Join('|', [ContentTerm(crate), .. Find(crate)?.currenciesProbablity.SelectMany(chances => chances) ?? []]));

    public GachaPack? Find(ePackCardID crate) => packs.Find(pack => pack.packID == crate);

    /// <summary>The contents of a pack, without giving them to the player yet. Those of a crate are drawn. Empty for an unknown one.</summary>
    /// <param name="way">How it was paid: crates paid in digi points are a little less lucky.</param>
    public StructPackInfo Draw(ePackCardID id, ePurchaseType way)
    {
        if (Bundles.TryGetValue(id, out StructPackInfo? known))
            return known;

        StructPackInfo drawn = new() { packId = id };
        if (Find(id) is not { } pack)
            return drawn;

        int set = GetRandomProbablity(pack.ChancesFor(way));
        foreach (GachaItems group in pack.sets.ElementAtOrDefault(set)?.items ?? [])
            for (int i = 0; i < group.noOfProducts; i++)
            {
                int place = GetRandomProbablity(Weights(pack, group));
                if (group.items.ElementAtOrDefault(place) is not { } item)
                    continue;

                if (group.eProduct == eProductCategory.SUPPORT_CARD)
                    item = ForOwnRobot(item);
                drawn.m_objPackContentsList.AddRange(Contents(group.eProduct, item));
            }
        return drawn;
    }

    /// <summary>How likely each thing is. Robots of which the player owns several lose weight to those with the fewest copies.</summary>
    public static int[] Weights(GachaPack pack, GachaItems group)
    {
        int[] weights = [.. group.items.Select(item => item.probablity)];
        if (group.eProduct != eProductCategory.ROBOT_CARD || weights.Length == 0)
            return weights;

        int[] owned = [.. group.items.Select(item => Math.Min(pack.reducingPercentage.Length, Copies(item)))];
        int fewest = owned.Min(), removed = 0;
        if (fewest == owned.Max())
            return weights;

        for (int i = 0; i < weights.Length; i++)
        {
            int percent = owned[i] == 0 ? 0 : pack.reducingPercentage[owned[i] - 1];
            int cut = (int)(percent / (float)Whole * weights[i]);
            weights[i] -= cut;
            removed += cut;
        }

        int[] rarest = [.. Enumerable.Range(0, weights.Length).Where(i => owned[i] == fewest)];
        for (int i = 0; i < removed; i++)
            weights[rarest[i % rarest.Length]]++;
        return weights;
    }

    /// <summary>
    /// A weighted random choice. The number runs from 0 to 100, and 0 is always the first place; weights that do not reach it end with the last.
    /// </summary>
    public int GetRandomProbablity(int[]? weights)
    {
        int number = (int)(App.Current.Random.Unit() * Whole);
        for (int i = 0; i < weights?.Length; i++)
        {
            number -= weights[i];
            if (number <= 0)
                return i;
        }
        return Math.Max(0, (weights?.Length ?? 0) - 1);
    }

    static int Copies(GachaItem item) =>
        Strings.FindMember<eRobotCardName>(item.itemName) is { } robot ? robot.Copies : 0;

    /// <summary>Cards are put in one by one, points and energy as one amount.</summary>
    static IEnumerable<Gift> Contents(eProductCategory kind, GachaItem item)
    {
        (int entries, int quantity) = kind switch
        {
            eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY => (1, item.quantity),
            eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD or eProductCategory.BUFF => (item.quantity, 1),
            _ => (0, 0),
        };
        return Enumerable.Repeat(Gift.Read(kind, item.itemName, quantity), entries);
    }

    /// <summary>Others would be of no use: the card of the same kind for a robot that the player owns, if possible as good as the drawn one.</summary>
    static GachaItem ForOwnRobot(GachaItem card)
    {
        if (card.itemName.Split('_') is not [var name, var kind] || Strings.FindMember<eRobotCardName>(name) is not { } drawn)
            return card;

        List<eRobotCardName> owned = Saved.Game.OwnedRobotCardNameList.FindAll(robot =>
            Strings.FindMember<eSupportCardID>($"{robot}_{kind}") is { });
        if (owned.Contains(drawn))
            return card;

        List<eRobotCardName> asGood = owned.FindAll(robot => robot.Info.cardType == drawn.Info.cardType);
        if (asGood.Count > 0)
            owned = asGood;
        return owned.Count == 0 ? card : card with { itemName = $"{owned[App.Current.Random.Next(owned.Count)]}_{kind}" };
    }


    // reading the tables

    static int[] Chances(IEnumerable<Row> sets, string column) => [.. sets.Select(set => set.Int(column, out int chance) ? chance : 0)];

    static GachaItems ReadList(IEnumerable<Row> rows)
    {
        GachaItems list = new();
        foreach (Row row in rows)
            if (row.Enum("category", out list.eProduct) & row.Text("item", out string item)
                & row.Int("quantity", out int quantity) & row.Int("weight", out int weight))
                list.items.Add(new(item, quantity, weight));
        return list;
    }

    static GachaSet ReadSet(Row row, Dictionary<string, GachaItems> lists)
    {
        GachaSet set = new();
        row.Enum("set", out set.eSet);
        for (int i = 1; i <= Groups; i++)
            if (!lists.TryGetValue(row[$"list_{i}"], out GachaItems? list))
                row.Wrong($"list_{i}", row[$"list_{i}"], "is not in pack_lists.csv");
            else if (row.Int($"count_{i}", out int count))
                set.items.Add(new() { eProduct = list.eProduct, noOfProducts = count, items = list.items });
        return set;
    }
}
