namespace Clankdown.Online;

/// <summary>Starts everything that talks to the live services, and records the game's analytics events.</summary>
public sealed class QNPluginsManager : PluginsManager
{
    /// <summary>The names of currencies in analytics events.</summary>
    public const string RealMoney = "1", Gold = "2", DigiPoints = "3";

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

    /// <summary>The sub-event is one text of fields with ";" between them. Nothing leaves this machine.</summary>
    public static void SendAnalyticsEvent(string eventName, string subEvent, string currencyName, string currencyValue, string accountBalance) =>
        QNPluginsCPPManager.SendQNAEvent(eventName, subEvent, currencyName, currencyValue, accountBalance);

    public static void SendAnalyticsEvent(string eventName, string subEvent) => SendAnalyticsEvent(eventName, subEvent, "", "", "");

    protected override void OnCreate()
    {
        base.OnCreate();
        QNPushNotification.AddScriptWithPluginManager();
        Run(SendQNAEventForCountry());
    }

    static IEnumerable<Wait> SendQNAEventForCountry()
    {
        yield return Wait.RealSeconds(SecondsToCountryEvent);
        new QNAEvent { name = "Player_Data", parameters = [QNCountryUtil.GetCountry(), QNCountryUtil.GetCountryCode()] }.Send();
    }
}
