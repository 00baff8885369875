namespace Clankdown.Rules;

/// <summary>The price of unlocking a special early, by the robot's level.</summary>
public sealed class purchaseItem(string name)
{
    public string itemName = name;

    /// <summary>Gold prices, then digi prices; level 1 comes first.</summary>
    public List<int>[] itemPrices = [[], []];
}
