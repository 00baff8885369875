namespace Clankdown.Rules;

/// <summary>The loot table of a crate: how likely each of its sets is, and what they contain.</summary>
public sealed class GachaPack
{
    const int MostCopies = 4;

    public ePackCardID packID = ePackCardID.None;

    /// <summary>Weights of the three sets: paid in gold, in digi points, in real money.</summary>
    public List<int[]> currenciesProbablity = [];

    /// <summary>How many per cent a robot's weight falls if the player owns one, two, three, or more copies.</summary>
    public int[] reducingPercentage = new int[MostCopies];

    public List<GachaSet> sets = [];

    public override string ToString() =>
        $"packID {packID}\n{string.Concat(currenciesProbablity.Select(Numbers))}{Numbers(reducingPercentage)}{string.Concat(sets.Select(set => $"{set}\n"))}";

    static string Numbers(int[] numbers) => string.Concat(numbers.Select(number => $"{number} ")) + "\n";
}
