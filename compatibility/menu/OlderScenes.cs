namespace Clankdown.Compatibility;

/// <summary>Tells how it all began, then opens the menu.</summary>
public sealed class ComicIntro : Component
{
    protected override void OnStart()
    {
        Prefs.Set("isFirstLaunch", "1");
        TitleVideo.Play(canBeSkipped: true, SceneChange.ToMenu);
    }
}

/// <summary>Plays the title once more, then leads back to the menu.</summary>
public sealed class GameEnd : Component
{
    protected override void OnStart() => After(0.1f, () => TitleVideo.Play(canBeSkipped: false, SceneChange.ToMenu));

    protected override void OnStep()
    {
        if (App.Current.Input.Released(Key.Escape))
            App.Current.Quit();
    }
}

/// <summary>Opens the menu without a loading scene before it.</summary>
public sealed class Menu3DLoading : Component
{
    protected override void OnStart()
    {
        LanguageSetting.ChooseAtStart();
        After(0, () => App.Current.Load($"{eArena.GameMenu}"));
    }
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
    protected override void OnStart() => Import("Localization.csv");

    /// <summary>A column of keys, then one for each language.</summary>
    internal static void Import(string name)
    {
        if (PluginsManager.GetFileData(name) is not { } text)
            return;

        DataFile file = new(name, text);
        foreach (string mistake in file.Mistakes)
            Log.Error(mistake);
        foreach (string language in file.Fields.Skip(1).Where(Texts.Languages.Contains))
            Texts.Replace(language, file.Rows.Select(row => (row[file.Fields[0]], row[language])).Where(text => text.Item2 != ""));
    }
}

/// <summary>Whether a film is playing. The game draws its films itself.</summary>
public sealed class NativeVideo
{
    public static NativeVideo Instance => App.State<NativeVideo>();

    public bool isVideoPlaying { get; private set; }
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

/// <summary>A text of older menus, and how large it is written; 0: as usual.</summary>
public sealed record MultiLangualObject(string m_strText, float m_fFontSize);

/// <summary>Texts as older menus had them: a line each, "key~text~size".</summary>
public static class LanguageLines
{
    extension(BaseScreen)
    {
        public static Dictionary<string, MultiLangualObject> m_lstMultiLangualData => App.State<Dictionary<string, MultiLangualObject>>();

        public static void LoadLangDataFile(eLangauges language)
        {
            BaseScreen.m_lstMultiLangualData.Clear();
            foreach (string line in GameTable.OpenPackaged($"localization/{language}".ToLowerInvariant()).Lines)
                if (line.Trim().Split('~') is [var key, var text, ..] parts && !key.StartsWith('#'))
                    BaseScreen.m_lstMultiLangualData.TryAdd(key, new(key == "version" ? Utility.GetAPKVersion() : text, Utility.ConvertToFloat(parts.ElementAtOrDefault(2))));
        }

        public static string? GetValueText(string key) => BaseScreen.m_lstMultiLangualData.GetValueOrDefault(key)?.m_strText;
        public static float GetFontSizeofText(string key) => Math.Max(0, BaseScreen.m_lstMultiLangualData.GetValueOrDefault(key)?.m_fFontSize ?? 0);
    }
}

/// <summary>Brings the fight's screens into an arena that does not name them itself.</summary>
public sealed class InitInGameMenu : Component
{
    protected override void OnCreate() => Content.Make("menuprefabs/ingame_menu_960x640");
}
