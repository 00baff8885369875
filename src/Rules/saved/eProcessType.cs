namespace Clankdown.Rules;

/// <summary>How an amount was received or spent.</summary>
public enum eProcessType
{
    GRINDED,
    SOLD_EARNED,
    FREE,
    PURCHASED,
    SPENDED,
}
