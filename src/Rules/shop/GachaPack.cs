namespace Clankdown.Rules;

/// <summary>The loot table of a crate: how likely each of its sets is, and what they contain.</summary>
public sealed class GachaPack
{
    const int MostCopies = 4;

    public ePackCardID packID = ePackCardID.None;

    /// <summary>How likely each of the three sets is, in per cent: for a crate paid in gold points, in digi points, and in real money, which only other people's scripts take.</summary>
    public List<int[]> currenciesProbablity = [];

    /// <summary>How many per cent a robot's weight falls if the player owns one, two, three, or more copies.</summary>
    public int[] reducingPercentage = new int[MostCopies];

    public List<GachaSet> sets = [];

    public int[]? ChancesFor(ePurchaseType way) =>
        currenciesProbablity.ElementAtOrDefault(way switch { ePurchaseType.INAPP => 2, ePurchaseType.DIGI_POINTS => 1, _ => 0 });

    public override string ToString() =>
        $"packID {packID}\n{string.Concat(currenciesProbablity.Select(Numbers))}{Numbers(reducingPercentage)}{string.Concat(sets.Select(set => $"{set}\n"))}";

    static string Numbers(int[] numbers) => string.Concat(numbers.Select(number => $"{number} ")) + "\n";
}

/// <summary>The contents of a crate by its rarity: rare, better or common.</summary>
public sealed class GachaSet
{
    public GachaSystem.eGachaSet eSet = GachaSystem.eGachaSet.NONE;
    public List<GachaItems> items = [];

    public override string ToString() => $"eSet {eSet} {string.Concat(items)}";
}

/// <summary>A group of a crate's loot table: things of one kind, from which some are drawn.</summary>
public sealed class GachaItems
{
    public eProductCategory eProduct = eProductCategory.NONE;

    /// <summary>How many are drawn for each crate.</summary>
    public int noOfProducts;

    public List<GachaItem> items = [];

    public override string ToString() => $"eProduct {eProduct} noOfProducts {noOfProducts} \n" + (noOfProducts > 0 ? string.Concat(items) : "");
}

/// <summary>A possible content of a crate, with its drop rate.</summary>
/// <param name="itemName">The member of its kind; free text for points and energy.</param>
/// <param name="probablity">Its weight in its group.</param>
public sealed record GachaItem(string itemName, int quantity, int probablity)
{
    public override string ToString() => $"itemName {itemName} quantity {quantity} probablity {probablity} \n";
}
