namespace Clankdown.Compatibility;

/// <summary>The state of the running fight, which now belongs to it.</summary>
public static class GameStateMachine
{
    /// <summary>Without a fight, it is always the first one.</summary>
    public static GameState State
    {
        get => Fight is not { } fight ? GameState.Init
            : !fight.IsOver || fight.Report.End == FightEnd.TimeUp ? fight.State
            : fight.Report.IsWon ? GameState.GameWon : GameState.GameLose;
        set => SetState(value);
    }

    static TagTeamController? Fight => Fights.Running;

    public static GameState GetState() => State;
    public static void SetState(GameState state) => Fight?.SetState(state == GameState.GameWon || state == GameState.GameLose ? GameState.GameOver : state);
}
