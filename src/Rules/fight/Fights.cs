namespace Clankdown.Rules;

/// <summary>Which fight is chosen, running or last. Each is null if there is none.</summary>
public sealed class Fights
{
    ChosenFight? _chosen;
    TagTeamController? _running;
    FightAnalysisData? _last;

    /// <summary>The fight that the player has entered: the arena is prepared for it. It stays until the player enters another one.</summary>
    public static ref ChosenFight? Chosen => ref App.State<Fights>()._chosen;

    /// <summary>The fight in the ring, as long as the arena is loaded.</summary>
    public static ref TagTeamController? Running => ref App.State<Fights>()._running;

    /// <summary>The record of the last fight that has ended since the game was started.</summary>
    public static ref FightAnalysisData? Last => ref App.State<Fights>()._last;
}
