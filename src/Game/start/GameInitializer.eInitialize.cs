namespace Clankdown.Game;

public partial class GameInitializer
{
    /// <summary>The stages of the start; each runs at most once a process.</summary>
    public enum eInitialize
    {
        NONE,
        QN_PLUGINS,
        INITIAL_FEATURES,
        PLUGINS,
        FEATURES,
        PRICING,
        MAX,
    }
}
