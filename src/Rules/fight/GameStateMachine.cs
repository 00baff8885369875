namespace Clankdown.Rules;

/// <summary>The state machine of the whole fight: intro, fight, tag, pause, end. Setting a state also sets the time scale.</summary>
public static class GameStateMachine
{
    public static ref GameState State => ref App.State<Data>().State;

    /// <summary>Whether both robots in the ring may act: not before the start, and not during a tag or a pause.</summary>
    public static bool IsRunning => State == GameState.Fight_With_AI;

    public static bool IsTagging => State == GameState.GetIn_GetOut;
    public static bool IsPaused => State == GameState.GamePaused;

    /// <summary>Whether one side has lost.</summary>
    public static bool IsDecided => State == GameState.Win_Animation || IsOver;

    /// <summary>Whether the result is shown: the winner has cheered, or the time is up.</summary>
    public static bool IsOver => State is GameState.GameWon or GameState.GameLose or GameState.GameOver;

    public static void SetState(GameState state)
    {
        if (state == State)
            return;

        switch (state)
        {
            case GameState.Init or GameState.Fight_With_AI or GameState.Win_Animation:
                Clock.Game.Scale = 1;
                break;
            case GameState.GamePaused:
                Clock.Game.Scale = 0;
                break;
        }
        State = state;
    }

    sealed class Data
    {
        public GameState State;
    }
}
