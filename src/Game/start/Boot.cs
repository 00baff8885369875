using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Starts the game for every host: window, headless run and test alike (the composition root).</summary>
public static class Boot
{
    const string FirstScene = "Start";

    public static void Start(App app)
    {
        DamagedRecords.LookAtFile();
        FreshStart.DeleteIfRequested();
        OlderStores.MoveToPrefs();
        OldTutorials.Forget();
        ArtContent.Register();
        QualityLevel.Initialize();
        Saved.Settings.Apply();
        Texts.Language = $"{LanguageSetting.AtStart}";
        HeardStatistics.Listen();
        app.Input.Tapped = MenuSounds.Answer;
        app.Load(FirstScene);
    }

    /// <summary>Drops the whole state of the game and creates it again, as if the program had been closed and reopened.</summary>
    public static App Restart(App app, int seed = 0)
    {
        app.Dispose();
        App fresh = new(app.Host, seed);
        Start(fresh);
        return fresh;
    }
}
