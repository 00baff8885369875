namespace Clankdown.Game;

/// <summary>A second way for events that are counted; nothing in the game sends any by it.</summary>
public sealed partial class FireBaseAnalyticsManager : Component
{
    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager), survives: true);

    public static void Init() => _ = Instance;
}
