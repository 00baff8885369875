namespace Clankdown.Rules;

/// <summary>Whether the team may enter, and what it lacks.</summary>
public enum ChEntryConditionStatus
{
    INVALID = -1,
    VALID,
    GET,
    INFO,
}
