namespace Clankdown.Rules;

/// <summary>The nine works, as tables, texts and saved games call them. Elsewhere, a works is its number, from 0.</summary>
public enum eTiers
{
    INVALID_INDEX = -1,
    ANY_TIER = -1,
    Tier1,
    Tier2,
    Tier3,
    Tier4,
    Tier5,
    Tier6,
    Tier7,
    Tier8,
    Tier9,
    MAX_TIERS,
}
