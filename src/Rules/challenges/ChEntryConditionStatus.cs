namespace Clankdown.Rules;

/// <summary>Whether the team may enter, and what helps if not.</summary>
public enum ChEntryConditionStatus
{
    INVALID = -1,
    VALID,
    GET,
    INFO,
}
