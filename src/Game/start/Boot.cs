using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Starts the game for every host: window, headless run and test alike (the composition root).</summary>
public static class Boot
{
    public const string FirstScene = "Start", SecondScene = "Trailer";

    const int SecondsToPrices = 1;

    public static void Start(App app)
    {
        DamagedRecords.LookAtFile();
        FreshStart.Grant();
        ArtContent.Register();
        QualityLevel.Initialize();
        new SettingData().Apply();
        app.Input.Pressing = CountedPresses.Count;
        app.Input.Tapped = BaseScreen.Answer;
        app.Load(FirstScene);
    }

    /// <summary>Goes straight to a scene, with the variables and prices that are normally loaded on the way there.</summary>
    public static void GoTo(string scene)
    {
        QNPluginsManager.Initialize();
        GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, () =>
            Pricing.Instance.RefreshPricingItems(() => App.Current.Load(scene), SecondsToPrices));
    }

    /// <summary>Drops the whole state of the game and creates it again, as if the program had been closed and reopened.</summary>
    public static App Restart(App app, int seed = 0)
    {
        Uri? services = LocalServices.Address;
        app.Dispose();
        App fresh = new(app.Host, seed);
        LocalServices.Address = services;
        Start(fresh);
        return fresh;
    }
}
