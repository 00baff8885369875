namespace Clankdown.Rules;

/// <summary>One thing that may be in a crate.</summary>
/// <param name="itemName">The member of its kind; free text for points and energy.</param>
/// <param name="probablity">Its weight among the things of its group.</param>
public sealed record GachaItem(string itemName, int quantity, int probablity)
{
    public override string ToString() => $"itemName {itemName} quantity {quantity} probablity {probablity} \n";
}
