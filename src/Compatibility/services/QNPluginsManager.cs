namespace Clankdown.Compatibility;

/// <summary>Starts everything that talks to a server.</summary>
public sealed class QNPluginsManager : PluginsManager
{
    const string ObjectName = "QNPluginManager";
    const float SecondsToCountryEvent = 5;

    public static QNPluginsManager? Instance => instance as QNPluginsManager;

    /// <summary>Creates the manager; later calls return the same one.</summary>
    public static QNPluginsManager Initialize()
    {
        if (Instance is { } running)
        {
            Debug.Log("QNPluginsManagerInitialize()->>Already Initialized");
            return running;
        }
        InitializeUtilClasses();
        return One<QNPluginsManager>(ObjectName, survives: true);
    }

    public static QNPluginsManager GetQNPluginManager() => Instance ?? Initialize();

    /// <summary>Can be called more than once.</summary>
    public static void InitializeUtilClasses()
    {
        QNPlayerPref.CreateInstance();
        DeviceInfoAndroid.Initialize();
    }

    public static void SendAnalyticsEvent(string eventName, string subEvent, string currencyName = "", string currencyValue = "", string accountBalance = "") =>
        Analytics.Send(eventName, subEvent, currencyName, currencyValue, accountBalance);

    protected override void OnCreate()
    {
        base.OnCreate();
        Run(SendQNAEventForCountry());
    }

    static IEnumerable<Wait> SendQNAEventForCountry()
    {
        yield return Wait.RealSeconds(SecondsToCountryEvent);
        new QNAEvent { name = "Player_Data", parameters = [QNCountryUtil.GetCountry(), QNCountryUtil.GetCountryCode()] }.Send();
    }
}
