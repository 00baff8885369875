namespace Clankdown.Game;

/// <summary>The title, which is the first scene. Connects to the live services, then loads the scene Trailer.</summary>
public sealed class QNPermissionPlugin : Component
{
    const string NextLevel = "Trailer", Opening = "TITLE";
    const float SecondsOfTitle = 8, SecondsBetweenLooks = 0.1f;

    /// <summary>Seconds to wait for a service that does not answer.</summary>
    const float Timeout = 30;

    const int PriceSeconds = 20;

    AnyKey _anyKey = null!;
    bool _isLit;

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
        Run(Init());
    }

    /// <summary>Fades in as soon as the scene is visible.</summary>
    protected override void OnStep()
    {
        if (_isLit || !App.Current.Host.ShowsScene)
            return;

        _isLit = true;
        Node["dark"].Replay();
    }

    IEnumerable<Wait> Init()
    {
        QNPluginsManager.Initialize();

        bool isGameBalancingInitialized = false;
        GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, () => isGameBalancingInitialized = true);
        foreach (Wait wait in Until(() => isGameBalancingInitialized, "game variables"))
            yield return wait;

        bool isPricingToolInitialized = false;
        Pricing.Instance.RefreshPricingItems(() => isPricingToolInitialized = true, PriceSeconds);
        foreach (Wait wait in Until(() => isPricingToolInitialized, "prices"))
            yield return wait;

        Run(LoadPriceOnline());
        ReelPauses.CountLaunch();
    }

    /// <summary>Lets the player continue as soon as the next scene is ready.</summary>
    IEnumerable<Wait> LoadPriceOnline()
    {
        yield return Wait.RealSeconds(SecondsBetweenLooks);
        After(SecondsOfTitle, NextScene);
        yield return Wait.For(App.Current.Prepare(NextLevel));
        _anyKey.Offer(NextScene);
    }

    static IEnumerable<Wait> Until(Func<bool> hasAnswered, string what)
    {
        for (double asked = Clock.Real.Now; !hasAnswered();)
        {
            if (Clock.Real.Since(asked) > Timeout)
            {
                Log.Error($"No answer about the {what}: the game goes on with its own.");
                yield break;
            }
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    static void NextScene() => App.Current.Load(NextLevel);
}
