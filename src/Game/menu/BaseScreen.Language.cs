namespace Clankdown.Game;

/// <content>The player's language (localisation). All texts change with it.</content>
public abstract partial class BaseScreen
{
    internal const string LanguageKey = "CurrentLangauge";

    public static eLangauges m_eSelectedLanguage => (eLangauges)Prefs.GetInt(LanguageKey);

    /// <summary>The saved language; the system's language at the first launch, or if the saved one is invalid.</summary>
    public static eLangauges LanguageAtStart =>
        Enum.IsDefined(m_eSelectedLanguage) ? m_eSelectedLanguage : Strings.ParseEnum(eLangauges.English, Installation.Language);

    public static void SelectDefaultLangauge()
    {
        eLangauges language = LanguageAtStart;
        if (m_eSelectedLanguage == 0)
            Analytics.Send("Language_Select", $"{language}");
        ChangeLangauge(language);
    }

    /// <summary>Changes the language, now and for the next launches.</summary>
    public static void ChangeLangauge(eLangauges language)
    {
        if (!Enum.IsDefined(language))
            return;

        Texts.Language = $"{language}";
        Prefs.Set(LanguageKey, (int)language);
    }

    /// <summary>Changes the language by its name. An unknown name changes nothing.</summary>
    public static void SetForcefullLanguage(string language) => ChangeLangauge(Strings.ParseEnum(m_eSelectedLanguage, language));
}
