namespace Clankdown.Rules;

/// <summary>The fights' own chance, also for the team of a new player. Elsewhere loading and the services draw, too, and nobody knows in which step.</summary>
static class FightChance
{
    public static Random Random => App.State<Data>().Random;

    sealed class Data
    {
        public Random Random { get; } = new(App.Current.Seed);
    }
}
