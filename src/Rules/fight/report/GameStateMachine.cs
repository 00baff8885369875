namespace Clankdown.Rules;

/// <summary>The state machine of the whole fight: intro, fight, tag, pause, end. Setting a state also sets the time scale.</summary>
public static class GameStateMachine
{
    public static ref GameState State => ref App.State<Data>().State;

    public static void SetState(GameState state)
    {
        if (state == State)
            return;

        switch (state)
        {
            case GameState.Init or GameState.Fight_With_AI or GameState.Win_Animation or GameState.Tier_Victory_Scene:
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
