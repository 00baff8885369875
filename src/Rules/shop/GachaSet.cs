namespace Clankdown.Rules;

/// <summary>What a crate holds when it is a rare one, a better one or a common one.</summary>
public sealed class GachaSet
{
    public GachaSystem.eGachaSet eSet = GachaSystem.eGachaSet.NONE;
    public List<GachaItems> items = [];

    public override string ToString() => $"eSet {eSet} {string.Concat(items)}";
}
