namespace Clankdown.Rules;

/// <summary>What a robot model is loaded for.</summary>
public enum eGameAnimationCategoryMode
{
    NONE,
    NORMAL_GAMEPLAY,
    TIER_VICTORY_SCENE,
    GARAGE,
    DEALER,
}
