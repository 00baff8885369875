namespace Clankdown.Rules;

/// <summary>How a purchase for real money ended.</summary>
public enum MoneyStoreAnswer
{
    Paid,
    Failed,
    Cancelled,
}
