namespace Clankdown.Rules;

/// <summary>
/// Draws cards that the player sees before taking them. Each draw falls once in a player's life: who closes the game to draw again finds the same card.
/// </summary>
static class Luck
{
    const string Key = "Luck";
    const int Apart = 1_000_003;        // draws of neighbouring numbers would fall alike

    /// <param name="draw">Its number: another one falls in another way.</param>
    public static Random Of(int draw)
    {
        if (!Prefs.Has(Key))
            Prefs.Set(Key, App.Current.Random.Next());
        return new Random(unchecked(Prefs.GetInt(Key) + draw * Apart));
    }
}
