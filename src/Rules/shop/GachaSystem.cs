namespace Clankdown.Rules;

/// <summary>
/// Crates (loot boxes) and their random contents: first how rare the crate is, then the things themselves from each of its groups.
/// Robots of which the player owns more copies are less likely. There is no pity timer.
/// </summary>
public sealed partial class GachaSystem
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

    public int noOfPacks, noOfProductChoices;
    public List<GachaPack> packs = [];

    GachaSystem() => ReadDataFile();

    public static GachaSystem Instance => Single<GachaSystem>.It ??= new();

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<GachaSystem>.It = null;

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

    public GachaPack? GetPackData(int packID) => packs.Find(pack => (int)pack.packID == packID);

    /// <summary>Draws the contents of a crate, without giving them to the player yet. Empty for an unknown one.</summary>
    /// <param name="currency">An <see cref="ePurchaseType"/>: crates paid in digi points are a little less lucky.</param>
    public StructPackInfo GetGachaItems(int packID, int currency)
    {
        StructPackInfo drawn = new() { packId = (ePackCardID)packID };
        if (GetPackData(packID) is not { } pack)
            return drawn;

        int row = (ePurchaseType)currency switch { ePurchaseType.INAPP => 2, ePurchaseType.DIGI_POINTS => 1, _ => 0 };
        int set = GetRandomProbablity(pack.currenciesProbablity.ElementAtOrDefault(row));
        foreach (GachaItems group in pack.sets.ElementAtOrDefault(set)?.items ?? [])
            for (int i = 0; i < group.noOfProducts; i++)
                if (GetRandomProbableItem(pack, group) is { } item)
                    drawn.m_objPackContentsList.AddRange(Contents(group.eProduct, group.eProduct == eProductCategory.SUPPORT_CARD ? ForOwnRobot(item) : item));
        return drawn;
    }

    public GachaItem? GetRandomProbableItem(GachaPack pack, GachaItems? group)
    {
        if (group == null)
            return null;

        group.resetProbablities();
        calculateReducingProbablity(pack, group);
        return group.items.ElementAtOrDefault(GetRandomProbablity(group.probablities));
    }

    /// <summary>Takes weight from robots of which the player owns several, and spreads it over those with the fewest copies.</summary>
    public void calculateReducingProbablity(GachaPack? pack, GachaItems? group)
    {
        if (pack == null || group is not { eProduct: eProductCategory.ROBOT_CARD, probablities: { } weights })
            return;

        group.resetProbablities();
        int[] owned = [.. group.items.Select(item => Math.Min(pack.reducingPercentage.Length, Copies(item)))];
        int fewest = owned.Min(), removed = 0;
        if (fewest == owned.Max())
            return;

        for (int i = 0; i < weights.Length; i++)
        {
            int cut = owned[i] == 0 ? 0 : (int)(pack.reducingPercentage[owned[i] - 1] / (float)Whole * weights[i]);
            weights[i] -= cut;
            removed += cut;
        }

        int[] rarest = [.. Enumerable.Range(0, weights.Length).Where(i => owned[i] == fewest)];
        for (int i = 0; i < removed; i++)
            weights[rarest[i % rarest.Length]]++;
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
        Strings.TryParseMember(item.itemName, out eRobotCardName robot) ? PlayerGameData.Instance.GetRobotCardQuantity(robot) : 0;

    /// <summary>Cards are put in one by one, points and energy as one amount.</summary>
    static IEnumerable<StructPackItem> Contents(eProductCategory kind, GachaItem item)
    {
        (int entries, int quantity) = kind switch
        {
            eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY => (1, item.quantity),
            eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD => (item.quantity, item.quantity),     // each is one card, whatever it says
            eProductCategory.BUFF => (item.quantity, 1),
            _ => (0, 0),
        };
        for (int i = 0; i < entries; i++)
            yield return new() { categoryName = kind, itemName = item.itemName, quantity = quantity };
    }
}
