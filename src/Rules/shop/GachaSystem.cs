namespace Clankdown.Rules;

/// <summary>
/// Packs: those with fixed contents, and crates (loot boxes) with random ones: first how rare the crate is, then the things themselves from each of its groups.
/// Robots of which the player owns more copies are less likely. There is no pity timer.
/// </summary>
public sealed class GachaSystem
{
    const int Whole = 100;
    const int Groups = 3;       // of things in each set

    public List<GachaPack> packs = [];

    /// <summary>The contents of packs that are not random.</summary>
    public readonly Dictionary<ePackCardID, StructPackInfo> Bundles = [];

    /// <summary>Crates are in packs.csv, with a row for each set; pack_lists.csv has the things that they draw from. All other packs are in bundles.csv.</summary>
    public GachaSystem()
    {
        foreach (Row row in Table.Rows("bundles"))
            if (row.Enum("pack", out ePackCardID pack) & Gift.Read(row, out Gift gift))
            {
                Bundles.TryAdd(pack, new() { packId = pack });
                Bundles[pack].m_objPackContentsList.Add(gift);
            }
        Dictionary<string, GachaItem[]> lists = Table.Rows("pack_lists").GroupBy(row => row["list"]).ToDictionary(list => list.Key, ReadList);
        foreach (IGrouping<string, Row> sets in Table.Rows("packs").GroupBy(row => row["pack"]))
        {
            if (!sets.First().Enum("pack", out ePackCardID id))
                continue;

            int[] gold = Chances(sets, "chance_gold"), digi = Chances(sets, "chance_digi");
            packs.Add(new() { packID = id, currenciesProbablity = [gold, digi, gold], sets = [.. sets.Select(set => ReadSet(set, lists))] });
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
        foreach (GachaItems group in pack.sets.ElementAtOrDefault(set) ?? [])
            for (int i = 0; i < group.noOfProducts; i++)
                if (group.items.ElementAtOrDefault(GetRandomProbablity(Weights(pack, group))) is { } item)
                    drawn.m_objPackContentsList.Add(ForOwnRobot(item.Gift));
        return drawn;
    }

    /// <summary>How likely each thing is. Robots of which the player owns several lose weight to those with the fewest copies.</summary>
    public static int[] Weights(GachaPack pack, GachaItems group)
    {
        int[] weights = [.. group.items.Select(item => item.probablity)];
        if (!group.items.Any(item => item.Gift.Kind == eRewardTypes.RobotCard))
            return weights;

        int[] owned = [.. group.items.Select(item => Math.Min(pack.reducingPercentage.Length, item.Gift.Robot.Copies))];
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
    public static int GetRandomProbablity(int[]? weights)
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

    /// <summary>
    /// A support card for a robot that the player lacks would be of no use: takes the one of the same kind for a robot that the player owns, if possible of the same grade.
    /// </summary>
    static Gift ForOwnRobot(Gift gift)
    {
        if (gift.SupportCard.Info is not { IsForAll: false } card || card.Robot.IsOwned)
            return gift;

        List<eRobotCardName> owned = Saved.Game.OwnedRobotCardNameList, asGood = owned.FindAll(robot => robot.Info.cardType == card.Robot.Info.cardType);
        if (asGood.Count > 0)
            owned = asGood;
        return owned.Count == 0 ? gift : gift with { SupportCard = owned[App.Current.Random.Next(owned.Count)].SupportCard(card.m_eSupportCardType) };
    }


    // reading the tables

    static int[] Chances(IEnumerable<Row> sets, string column) => [.. sets.Select(set => set.Int(column, out int chance) ? chance : 0)];

    static GachaItem[] ReadList(IEnumerable<Row> rows) =>
        [.. rows.Select(row => Gift.Read(row, out Gift gift) & row.Int("weight", out int weight) ? new GachaItem(gift, weight) : null).OfType<GachaItem>()];

    static GachaItems[] ReadSet(Row row, Dictionary<string, GachaItem[]> lists)
    {
        List<GachaItems> groups = [];
        for (int i = 1; i <= Groups; i++)
            if (!lists.TryGetValue(row[$"list_{i}"], out GachaItem[]? list))
                row.Wrong($"list_{i}", row[$"list_{i}"], "is not in pack_lists.csv");
            else if (row.Int($"count_{i}", out int count))
                groups.Add(new(count, list));
        return [.. groups];
    }
}
