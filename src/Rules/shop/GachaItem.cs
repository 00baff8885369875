namespace Clankdown.Rules;

/// <summary>A possible content of a crate, with its drop rate.</summary>
/// <param name="itemName">The member of its kind; free text for points and energy.</param>
/// <param name="probablity">Its weight in its group.</param>
public sealed record GachaItem(string itemName, int quantity, int probablity)
{
    public override string ToString() => $"itemName {itemName} quantity {quantity} probablity {probablity} \n";
}
