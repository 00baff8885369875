namespace Clankdown.Game;

/// <summary>What the whole fight is doing. Setting it also sets how fast the game's time runs.</summary>
public static class GameStateMachine
{
    public static ref GameState State => ref Kept.State;

    /// <summary>
    /// The fight's own seconds: they run on in slow motion, but not in a pause. Otherwise a pause would shorten all that somebody has to wait for.
    /// </summary>
    public static double Now => (State == GameState.GamePaused ? Kept.PausedAt : Clock.Real.Now) - Kept.Paused;

    static Data Kept => App.State<Data>();

    public static GameState GetState() => State;

    public static float Since(double moment) => (float)(Now - moment);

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
                (Kept.Interrupted, Kept.PausedAt) = ((State, Clock.Game.Scale), Clock.Real.Now);
                Clock.Game.Scale = 0;
                break;
        }
        State = state;
    }

    /// <summary>After a pause all is as it was, a tag or slow motion included.</summary>
    public static void Resume()
    {
        if (State != GameState.GamePaused)
            return;

        Kept.Paused += Clock.Real.Now - Kept.PausedAt;
        (State, Clock.Game.Scale) = Kept.Interrupted;
    }

    sealed class Data
    {
        public GameState State;
        public (GameState State, float Pace) Interrupted;
        public double PausedAt, Paused;
    }
}
