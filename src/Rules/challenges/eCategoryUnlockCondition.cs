namespace Clankdown.Rules;

/// <summary>What opens a category of challenges.</summary>
public enum eCategoryUnlockCondition
{
    ROBOT_REQUIRED,
    PROGRESSION,
}
