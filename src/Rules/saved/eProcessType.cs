namespace Clankdown.Rules;

/// <summary>How an amount came or went.</summary>
public enum eProcessType
{
    GRINDED,
    SOLD_EARNED,
    FREE,
    PURCHASED,
    SPENDED,
}
