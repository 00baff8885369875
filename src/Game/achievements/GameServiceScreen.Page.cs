namespace Clankdown.Game;

public partial class GameServiceScreen
{
    /// <summary>The pages of the profile.</summary>
    public enum Page
    {
        Achievements,
        Scoreboards,
    }
}
