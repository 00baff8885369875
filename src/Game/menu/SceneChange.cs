namespace Clankdown.Game;

/// <summary>Changes to a fight or to the menu, by way of the loading screen (<see cref="Loading"/>).</summary>
public static class SceneChange
{
    /// <summary>The scene that follows the loading screen.</summary>
    public static string Scene { get => App.State<Data>().Scene; set => App.State<Data>().Scene = value; }

    public static void ToMenu() => To(eArena.GameMenu);

    public static void ToFight(ChosenFight fight)
    {
        FightStatistics.NoteStart(fight);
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
    }
}
