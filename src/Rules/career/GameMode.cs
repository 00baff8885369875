namespace Clankdown.Rules;

/// <summary>What the player is fighting for: the career, an exhibition or a challenge. Chosen in the menu, and kept during the fight.</summary>
public static class GameMode
{
    public static ref eGameModes Now => ref App.State<Data>().Now;

    sealed class Data
    {
        public eGameModes Now;
    }
}
