namespace Clankdown.Rules;

/// <summary>What a product is paid with.</summary>
public enum ePurchaseType
{
    NONE = -1,
    GOLD_POINTS,
    DIGI_POINTS,
    INAPP,
    FREE,
    MAX,
}
