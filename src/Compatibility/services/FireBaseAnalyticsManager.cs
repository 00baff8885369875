namespace Clankdown.Compatibility;

/// <summary>A second kind of analytics events, with a name for each value, in the same log.</summary>
public sealed class FireBaseAnalyticsManager : Component
{
    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager), survives: true);

    public static void Init() => _ = Instance;
}
