namespace Clankdown.Game;

public partial class GameServiceScreen
{
    /// <summary>What of the profile is looked at.</summary>
    public enum Page
    {
        Achievements,
        Scoreboards,
    }
}
