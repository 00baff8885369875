namespace Clankdown.Rules;

/// <summary>Whether a challenge is open now.</summary>
public enum eChallangeState
{
    ALWAYS_ACTIVE,
    ACTIVE,
    INACTIVE,
    EXPIRED,
}
