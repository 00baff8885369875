namespace Clankdown.Online;

/// <summary>A second kind of analytics events, with a name for each value. They are kept in the same file on this machine.</summary>
public sealed class FireBaseAnalyticsManager : Component
{
    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager), survives: true);

    public static void Init() => _ = Instance;
}
