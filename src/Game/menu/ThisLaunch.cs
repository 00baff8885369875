namespace Clankdown.Game;

/// <summary>What the player has seen since the game was started, and need not see again. What is never shown again is <see cref="Explained"/>.</summary>
public sealed class ThisLaunch
{
    public static ThisLaunch Now => App.State<ThisLaunch>();

    /// <summary>The row of all works, which scrolls to the player's place the first time; later it is there at once.</summary>
    public bool HasSeenWorks { get; set; }

    public bool HasHeardOfExhibition { get; set; }

    /// <summary>The keys of what foremen have said.</summary>
    internal HashSet<string> Greetings { get; } = [];
}
