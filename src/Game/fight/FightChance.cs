namespace Clankdown.Game;

/// <summary>The fights' own chance. Elsewhere the services' answers draw, too, and nobody knows in which step they come.</summary>
static class FightChance
{
    public static Random Random => App.State<Data>().Random;

    sealed class Data
    {
        public Random Random { get; } = new(App.Current.Seed);
    }
}
