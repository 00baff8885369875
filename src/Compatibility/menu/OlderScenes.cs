namespace Clankdown.Compatibility;

/// <summary>Tells how it all began, then opens the menu.</summary>
public sealed class ComicIntro : Component
{
    protected override void OnStart()
    {
        Prefs.Set("isFirstLaunch", "1");
        TitleVideo.Play(canBeSkipped: true, VideoPlayer.OpenMenu);
    }
}

/// <summary>Plays the title once more, then leads back to the menu.</summary>
public sealed class GameEnd : Component
{
    const float Pause = 0.1f;

    protected override void OnStart() => After(Pause, PlayVideo);

    protected override void OnStep()
    {
        if (App.Current.Input.Released(Key.Escape))
            App.Current.Quit();
    }

    static void PlayVideo() => TitleVideo.Play(canBeSkipped: false, VideoPlayer.OpenMenu);
}

/// <summary>Opens the menu without a loading scene before it.</summary>
public sealed class Menu3DLoading : Component
{
    protected override void OnStart()
    {
        BaseScreen.SelectDefaultLangauge();
        After(0, LoadGameMenu);
    }

    static void LoadGameMenu() => App.Current.Load($"{eArena.GameMenu}");
}

/// <summary>Cuts of the menu's special camera: its clip covers and clears the picture.</summary>
public sealed class MenuSpCamAnimEvents : Component
{
    public FadeInOut? CameraFadeHandle;

    [ClipEvent] public void FadeInCurrentCut(float duration) => CameraFadeHandle?.FadeIn(duration);

    [ClipEvent] public void FadeOutCurrentCut(float duration) => CameraFadeHandle?.FadeOut(duration);
}

/// <summary>Takes over newer texts, if some have been downloaded, when its scene starts.</summary>
public sealed class LocalizationOnlineRefresh : Component
{
    const string Path = "Localization.csv";

    protected override void OnStart()
    {
        if (PluginsManager.GetFileData(Path) is { } table && Texts.Import(table.Replace("\r\n", "\n")) is { } mistake)
            Log.Error(mistake);
    }
}

/// <summary>Whether a film is playing. The game draws its films itself.</summary>
public sealed class NativeVideo
{
    public static NativeVideo Instance => Single<NativeVideo>.It ??= new();

    public bool isVideoPlaying { get; private set; }

    /// <summary>Whether the film is paused.</summary>
    public bool IsPaused { get; private set; }

    public void PlayVideo(string videoName) => (isVideoPlaying, IsPaused) = (true, false);
    public void Pause() => IsPaused = isVideoPlaying;
    public void Resume() => IsPaused = false;
    public void Hide() => VideoFinished();
    public void VideoFinished() => isVideoPlaying = false;
}

/// <summary>For developers: chose the arena of the next fight. No scene has it.</summary>
public sealed class NavigationController : Component
{
    public bool m_bISGarageLevel = true;

    public string m_strIngameLevelName => Strings.GetSceneString(m_bISGarageLevel ? eScenes.GARAGE_ARENA : eScenes.TEMPLE_RUINED)!;

    public void Play()
    {
        Globals.NextLeveltoLoad = m_strIngameLevelName;
        App.Current.Load(Strings.GetSceneString(eScenes.LOADING_SCENE)!);
    }
}
