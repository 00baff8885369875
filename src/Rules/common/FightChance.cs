namespace Clankdown.Rules;

/// <summary>Random numbers for the rules of a fight. Effects and menus draw theirs elsewhere, so that what they show never changes a fight.</summary>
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
