namespace Clankdown.Game;

public partial class UserDataScreen
{
    /// <summary>The button by which the top bar leads back.</summary>
    public enum NavigationState
    {
        HIDE,
        BACK,
        CLOSE,
    }
}
