namespace Clankdown.Game;

/// <summary>The player's language (localisation). All texts change with it.</summary>
public static class LanguageSetting
{
    internal const string Key = "CurrentLangauge";

    /// <summary>The saved language.</summary>
    public static eLangauges Saved => (eLangauges)Prefs.GetInt(Key);

    /// <summary>The saved language; the system's language at the first launch, or if the saved one is invalid.</summary>
    public static eLangauges AtStart => Enum.IsDefined(Saved) ? Saved : Strings.FindMember<eLangauges>(Installation.Language) ?? eLangauges.English;

    public static void ChooseAtStart()
    {
        eLangauges language = AtStart;
        if (Saved == 0)
            Statistics.Note("Language_Select", language);
        Choose(language);
    }

    /// <summary>Changes the language, now and for the next launches.</summary>
    public static void Choose(eLangauges language)
    {
        if (!Enum.IsDefined(language))
            return;

        Texts.Language = $"{language}";
        Prefs.Set(Key, (int)language);
    }
}
