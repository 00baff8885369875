namespace Clankdown.Rules;

/// <summary>The random numbers of fights, also for the team of a new player. Elsewhere other parts of the game draw random numbers, too, at any time.</summary>
static class FightChance
{
    const int Whole = 100;

    public static Random Random => App.State<Data>().Random;

    /// <summary>From 0 to 100, both included. What happens in 30 per cent of all cases does so if this is below 30.</summary>
    public static float Percent() => Random.Unit() * Whole;

    sealed class Data
    {
        public Random Random { get; } = new(App.Current.Seed);
    }
}
