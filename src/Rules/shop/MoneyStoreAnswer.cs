namespace Clankdown.Rules;

/// <summary>The result of a purchase for real money.</summary>
public enum MoneyStoreAnswer
{
    Paid,
    Failed,
    Cancelled,
}
