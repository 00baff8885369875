namespace Clankdown.Rules;

/// <content>The state machine of the whole fight: intro, fight, tag, pause, end. Entering a state also sets the time scale.</content>
public sealed partial class TagTeamController
{
    public GameState State { get; private set; }

    /// <summary>Whether both robots in the ring may act: not before the start, and not during a tag or a pause.</summary>
    public bool IsRunning => State == GameState.Fight_With_AI;

    public bool IsTagging => State == GameState.GetIn_GetOut;
    public bool IsPaused => State == GameState.GamePaused;

    /// <summary>Whether one side has lost.</summary>
    public bool IsDecided => State == GameState.Win_Animation || IsOver;

    /// <summary>Whether the result is shown: the winner has cheered, or the time is up.</summary>
    public bool IsOver => State is GameState.GameWon or GameState.GameLose or GameState.GameOver;

    public void Pause() => SetState(GameState.GamePaused);

    /// <summary>The robots may act: after the first bell, a tag or a pause.</summary>
    public void Resume() => SetState(GameState.Fight_With_AI);

    /// <summary>The player leaves the ring, during the fight or after its result.</summary>
    public void Leave() => SetState(GameState.Init);

    internal void SetState(GameState state)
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
}
