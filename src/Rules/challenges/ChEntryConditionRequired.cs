namespace Clankdown.Rules;

/// <summary>What a challenge fight asks of the team.</summary>
public enum ChEntryConditionRequired
{
    SYNERGY_REQUIRED,
    ROBOT_REQUIRED,
    CATEGORY_ROBOT_REQUIRED,
    ROBOT_LEVEL_REQUIRED,
    ROBOT_RANK_REQUIRED,
    COMBINATION_REQUIRED,
}
