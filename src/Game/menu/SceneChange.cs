namespace Clankdown.Game;

/// <summary>Changes to a fight or to the menu, by way of the loading screen (<see cref="Loading"/>).</summary>
public static class SceneChange
{
    /// <summary>The scene that follows the loading screen.</summary>
    public static ref string Scene => ref App.State<Data>().Scene;

    /// <summary>The fight in the ring or on the way there; in the menu, the last one.</summary>
    public static ref ChosenFight Fight => ref App.State<Data>().Fight;

    /// <summary>Whether the game has just been started, and no fight has led to the menu yet.</summary>
    public static bool IsFromStart => FightAnalysisData.Last.End == FightEnd.None;

    public static void ToMenu() => To(eArena.GameMenu);

    public static void ToFight(ChosenFight fight)
    {
        FightStatistics.NoteStart(fight);
        Fight = fight;
        To(fight.Arena);
    }

    public static void To(eArena scene)
    {
        Scene = $"{scene}";
        App.Current.Load($"{eArena.Loading}");
    }

    sealed class Data
    {
        public string Scene = "Trailer";
        public ChosenFight Fight = new();
    }
}
