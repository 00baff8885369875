namespace Clankdown.Rules;

/// <summary>What the whole fight is doing. Setting it also sets how fast the game's time runs.</summary>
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
