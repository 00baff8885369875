namespace Clankdown.Game;

/// <summary>This installation of the game.</summary>
public static class Installation
{
    const string IdKey = "device_id", UsualLanguage = "English";

    public static string Version => typeof(Installation).Assembly.GetName().Version!.ToString(3);

    /// <summary>The English name of the machine's language; English if the game is not translated into it.</summary>
    public static string Language => Texts.LanguageOf(App.Current.Host.Locale.Split('-')[0]) ?? UsualLanguage;

    /// <summary>A random id from the first launch: it says nothing about the machine or its owner.</summary>
    public static string Id
    {
        get
        {
            if (Prefs.GetText(IdKey) is { Length: > 0 } known)
                return known;

            string id = Guid.NewGuid().ToString();
            Prefs.Set(IdKey, id);
            return id;
        }
    }
}
