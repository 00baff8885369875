namespace Clankdown.Game;

/// <summary>Chooses what is only said or shown, such as an advert. It has its own random numbers, so that it never changes what is in the next crate.</summary>
sealed class Variety
{
    readonly Random _random = new(App.Current.Seed);

    /// <summary>The number of one of so many texts, which count from 1.</summary>
    public static int OneOf(int count) => App.State<Variety>()._random.Next(count) + 1;
}
