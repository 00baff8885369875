namespace Clankdown.Game;

/// <content>The player's language. The letters follow it by themselves.</content>
public abstract partial class BaseScreen
{
    internal const string LanguageKey = "CurrentLangauge";

    public static eLangauges m_eSelectedLanguage => (eLangauges)Prefs.GetInt(LanguageKey);

    /// <summary>The stored language; on the first start, or when what is stored is none, that of the machine.</summary>
    public static eLangauges LanguageAtStart =>
        Enum.IsDefined(m_eSelectedLanguage) ? m_eSelectedLanguage : Strings.ParseEnum(eLangauges.English, DeviceInfoManager.SystemLanguage);

    public static void SelectDefaultLangauge()
    {
        eLangauges language = LanguageAtStart;
        if (m_eSelectedLanguage == 0)
            QNPluginsManager.SendAnalyticsEvent("Language_Select", $"{language}");
        ChangeLangauge(language);
    }

    /// <summary>Speaks this language from now on, and after the next start too.</summary>
    public static void ChangeLangauge(eLangauges language)
    {
        if (!Enum.IsDefined(language))
            return;

        Texts.Language = $"{language}";
        Prefs.Set(LanguageKey, (int)language);
    }

    /// <summary>The same by a name; an unknown one changes nothing.</summary>
    public static void SetForcefullLanguage(string language) => ChangeLangauge(Strings.ParseEnum(m_eSelectedLanguage, language));
}
