namespace Clankdown.Online;

/// <summary>A second way for events that are counted, with a name for each value. They lie in the same file on this machine.</summary>
public sealed class FireBaseAnalyticsManager : Component
{
    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager), survives: true);

    public static void Init() => _ = Instance;
}
