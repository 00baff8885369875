namespace Clankdown.Rules;

/// <summary>Whether a challenge runs now.</summary>
public enum eChallangeState
{
    ALWAYS_ACTIVE,
    ACTIVE,
    INACTIVE,
    EXPIRED,
}
