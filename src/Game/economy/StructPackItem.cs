namespace Clankdown.Game;

/// <summary>One thing in a pack.</summary>
public sealed class StructPackItem
{
    public eProductCategory categoryName = eProductCategory.NONE;
    public string itemName = "";
    public int quantity = 1;
}
