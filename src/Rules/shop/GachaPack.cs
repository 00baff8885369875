namespace Clankdown.Rules;

/// <summary>The loot table of a crate: how likely each of its sets is, and what they contain.</summary>
public sealed class GachaPack
{
    public ePackCardID packID = ePackCardID.None;

    /// <summary>How likely each of the three sets is, in per cent: for a crate paid in gold points, in digi points, and in real money, which only other people's scripts take.</summary>
    public List<int[]> currenciesProbablity = [];

    /// <summary>How many per cent a robot's weight falls if the player owns one, two, three, or more copies.</summary>
    public int[] reducingPercentage = Balance.OwnedLessLikely;

    /// <summary>From the rarest to the most common: groups of things, from each of which some are drawn.</summary>
    public List<GachaItems[]> sets = [];

    public int[]? ChancesFor(ePurchaseType way) =>
        currenciesProbablity.ElementAtOrDefault(way switch { ePurchaseType.INAPP => 2, ePurchaseType.DIGI_POINTS => 1, _ => 0 });
}

/// <summary>Things of the same kind: a list of pack_lists.csv.</summary>
/// <param name="noOfProducts">How many of them are drawn for each crate.</param>
public sealed record GachaItems(int noOfProducts, IReadOnlyList<GachaItem> items);

/// <summary>A possible content of a crate.</summary>
/// <param name="probablity">Its weight in its group.</param>
public sealed record GachaItem(Gift Gift, int probablity);
