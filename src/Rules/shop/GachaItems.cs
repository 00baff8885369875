namespace Clankdown.Rules;

/// <summary>A group of a crate's loot table: things of one kind, from which some are drawn.</summary>
public sealed class GachaItems
{
    public eProductCategory eProduct = eProductCategory.NONE;

    /// <summary>How many are drawn for each crate.</summary>
    public int noOfProducts;

    /// <summary>The weights of this draw; null without items.</summary>
    public int[]? probablities;

    public List<GachaItem> items = [];

    public void resetProbablities()
    {
        for (int i = 0; i < probablities?.Length; i++)
            probablities[i] = items[i].probablity;
    }

    public override string ToString() => $"eProduct {eProduct} noOfProducts {noOfProducts} \n" + (noOfProducts > 0 ? string.Concat(items) : "");
}
