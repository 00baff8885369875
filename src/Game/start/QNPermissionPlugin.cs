namespace Clankdown.Game;

/// <summary>The title, which is the first scene: asks for permissions, brings up the live services, then hands over to the boot scene.</summary>
public sealed class QNPermissionPlugin : Component
{
    const string NextLevel = "Trailer", Opening = "TITLE";
    const float SecondsOfTitle = 8, SecondsBetweenLooks = 0.1f;


    const int PriceSeconds = 20;

    AnyKey _anyKey = null!;
    bool _hasBegun, _isLit;

    protected override void OnCreate()
    {
        Texts.Language = $"{BaseScreen.LanguageAtStart}";
        _anyKey = Node["press_key"].Add<AnyKey>();
        _anyKey.TakesEscape = true;
        if (CareerPlace.IsCityLit)
            Node.Search<Label>("subtitle").Term = "ui_subtitle_lit";
    }

    protected override void OnStart()
    {
        Sounds.Music.Play(Opening);
        AskForPermissions();
    }

    /// <summary>The lamp comes on as soon as there is something to see by it.</summary>
    protected override void OnStep()
    {
        if (_isLit || !App.Current.Host.ShowsScene)
            return;

        _isLit = true;
        Node["dark"].Replay();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            AskForPermissions();
    }

    void AskForPermissions()
    {
        AndroidPermissionUtil.onAllRequiredPermissionGrantedCallback = StartGame;
        QNPluginsManager.InitializeUtilClasses();
        AndroidPermissionUtil.AskAndroidPermissionsOnStart();
    }

    /// <summary>The game starts without the permissions too. The player may come back many times meanwhile: it starts once.</summary>
    void StartGame(bool isGranted)
    {
        if (_hasBegun)
            return;

        _hasBegun = true;
        Run(Init());
    }

    IEnumerable<Wait> Init()
    {
        QNPluginsManager.Initialize();
        QNCurrencyUtil.Initialize();
        DeviceInfoManager.GetAdvertiserId();
        QNPluginsManager.InitializeQNAnalytics();

        bool isGameBalancingInitialized = false;
        GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, shouldDownloadNewsFeedImages: false,
            () => isGameBalancingInitialized = true, isNewsFeedsEnabled: false);
        while (!isGameBalancingInitialized)
            yield return Wait.RealSeconds(SecondsBetweenLooks);

        bool isPricingToolInitialized = false;
        PricingPlugin.Instance.RefreshPricingItems(() => isPricingToolInitialized = true, PriceSeconds);
        while (!isPricingToolInitialized)
            yield return Wait.RealSeconds(SecondsBetweenLooks);

        Run(LoadPriceOnline());
        QNOfferwall.Instance.Initialize();
    }

    /// <summary>Offers the way on as soon as the next scene is ready.</summary>
    IEnumerable<Wait> LoadPriceOnline()
    {
        FacebookLogin.Init();
        yield return Wait.RealSeconds(SecondsBetweenLooks);
        QNPushNotification.onPushNotificationRegistration += OnRegistration;
        QNPluginsManager.RegisterQNPushNotification();
        After(SecondsOfTitle, NextScene);
        yield return Wait.For(App.Current.Prepare(NextLevel));
        _anyKey.Offer(NextScene);
    }

    /// <summary>In whatever scene it comes.</summary>
    static void OnRegistration(string token) => Globals.PNToken = token;

    static void NextScene()
    {
        Globals.NextLeveltoLoad = NextLevel;
        App.Current.Load(NextLevel);
    }
}
