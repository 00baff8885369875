namespace Clankdown.Rules;

/// <summary>The state of the whole fight.</summary>
public enum GameState
{
    Init,
    Fight_With_AI,
    GamePaused,
    Win_Animation,
    Tier_Victory_Scene,
    GameOver,
    GetIn_GetOut,
    GameWon,
    GameLose,
}
