namespace Clankdown.Rules;

/// <summary>
/// Draws cards that the player sees before taking them. Each draw has a fixed result: closing the game to draw again gives the same card.
/// </summary>
static class Luck
{
    const string Key = "Luck";
    const int Apart = 1_000_003;        // draws of neighbouring numbers would fall alike

    /// <param name="draw">Its number: each has its own result.</param>
    public static Random Of(int draw)
    {
        if (!Prefs.Has(Key))
            Prefs.Set(Key, App.Current.Random.Next());
        return new Random(unchecked(Prefs.GetInt(Key) + draw * Apart));
    }
}
