namespace Clankdown.Game;

public partial class UserDataScreen
{
    /// <summary>What the top bar's way back looks like.</summary>
    public enum NavigationState
    {
        HIDE,
        BACK,
        CLOSE,
    }
}
