namespace Clankdown.Compatibility;

public partial class BackgroundScreen
{
    /// <summary>Whether the background shows.</summary>
    public enum NavigationState
    {
        HIDE,
        SHOW,
    }
}
