namespace Clankdown.Rules;

/// <summary>The state of the whole fight. How it has ended, its record says (<see cref="FightAnalysisData.End"/>).</summary>
public enum GameState
{
    /// <summary>Before the first bell, and after the player has left.</summary>
    Init,

    /// <summary>Both robots may act.</summary>
    Fight_With_AI,

    GamePaused,

    /// <summary>One side has lost, and the winner cheers.</summary>
    Win_Animation,

    /// <summary>The result is shown: the winner has cheered, or the time was up.</summary>
    GameOver = 5,

    /// <summary>A tag.</summary>
    GetIn_GetOut,
}
