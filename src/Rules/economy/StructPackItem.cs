namespace Clankdown.Game;

/// <summary>One thing in a pack.</summary>
public sealed class StructPackItem
{
    public eProductCategory categoryName = eProductCategory.NONE;
    public string itemName = "";
    public int quantity = 1;

    public override string ToString() => $"categoryName {categoryName} itemName {itemName} quantity {quantity} \n";
}
