namespace Clankdown.Rules;

/// <summary>The state of the whole fight.</summary>
public enum GameState
{
    /// <summary>Before the first bell, and after the player has left.</summary>
    Init,

    /// <summary>Both robots may act.</summary>
    Fight_With_AI,

    GamePaused,

    /// <summary>One side has lost, and the winner cheers.</summary>
    Win_Animation,

    /// <summary>The time was up.</summary>
    GameOver = 5,

    /// <summary>A tag.</summary>
    GetIn_GetOut,

    /// <summary>The player's robot has cheered. Rules ask <see cref="TagTeamController.Report"/> how the fight has ended: it knows that from the knock-out on.</summary>
    GameWon,
    GameLose,
}
