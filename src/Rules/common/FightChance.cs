namespace Clankdown.Rules;

/// <summary>The random numbers of fights, also for the team of a new player. Elsewhere other parts of the game draw random numbers, too, at any time.</summary>
static class FightChance
{
    public static Random Random => App.State<Data>().Random;

    sealed class Data
    {
        public Random Random { get; } = new(App.Current.Seed);
    }
}
