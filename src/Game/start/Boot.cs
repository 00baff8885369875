using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Starts the game for every host: window, headless run and test alike.</summary>
public static class Boot
{
    const string FirstScene = "Start", SecondScene = "Trailer";
    const string Ring = "parts/arena";
    const int SecondsToPrices = 1;

    public static void Start(App app)
    {
        DamagedRecords.LookAtFile();
        FreshStart.Grant();
        ArtContent.Register();
        QualityLevel.Rate();
        new SettingData().Apply();
        app.Input.Tapped = BaseScreen.Answer;
        for (eArena arena = eArena.Loading_3D + 1; arena < eArena.GameMenu; arena++)
        {
            app.NeedInScene<InitGame>($"{arena}", Ring);
            app.NeedInScene<IrradianceEnvMap>($"{arena}", $"places/{arena}");
        }
        app.NeedInScene<QNPermissionPlugin>(FirstScene, PassOver);
        app.NeedInScene<GameInitializer>(SecondScene, PassOver);
        app.NeedInScene<VideoPlayer>(SecondScene, PassOver);
        app.NeedInScene<Loading>($"{eArena.Loading}", PassOver);
        app.NeedInScene<GameMenu>($"{eArena.GameMenu}", () => App.Current.Top.Search("MenuController")?.Add<GameMenu>());
        app.NeedInScene<QuestMenuController>($"{eArena.GameMenu}", DoWithout);
        app.NeedInScene<QuestNotification>($"{eArena.GameMenu}", DoWithout);
        app.NeedInScene<FtueMenu>($"{eArena.GameMenu}", DoWithout);
        app.Failed = PassOver;
        app.Load(FirstScene);
    }

    /// <summary>The menu can be used without it; the log names what is missing.</summary>
    static void DoWithout() { }

    /// <summary>A scene on the way to the menu or to a fight that cannot lead there is left out: an error costs its picture, not the game.</summary>
    static void PassOver()
    {
        App app = App.Current;
        if (app.Scene == $"{eArena.Loading}")
            app.Load(Enum.TryParse(Globals.NextLeveltoLoad, out eArena next) ? $"{next}" : $"{eArena.GameMenu}");
        else if (app.Scene is FirstScene or SecondScene && !App.State<Way>().IsShort)
        {
            App.State<Way>().IsShort = true;
            GoTo($"{eArena.GameMenu}");
        }
    }

    /// <summary>Goes straight to a scene, with the variables, prices and adverts that are normally loaded on the way there.</summary>
    public static void GoTo(string scene)
    {
        QNPluginsManager.Initialize();
        GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, shouldDownloadNewsFeedImages: false, () =>
            PricingPlugin.Instance.RefreshPricingItems(() =>
            {
                QNAdMediationManager.Initialize(-1);
                App.Current.Load(scene);
            }, SecondsToPrices), isNewsFeedsEnabled: false);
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

    sealed class Way
    {
        public bool IsShort;
    }
}
