namespace Clankdown.Rules;

/// <summary>The contents of a crate by its rarity: rare, better or common.</summary>
public sealed class GachaSet
{
    public GachaSystem.eGachaSet eSet = GachaSystem.eGachaSet.NONE;
    public List<GachaItems> items = [];

    public override string ToString() => $"eSet {eSet} {string.Concat(items)}";
}
