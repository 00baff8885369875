namespace Clankdown.Rules;

/// <summary>Corrupt saves: records that could not be read. Their texts are kept under the key with "_damaged" behind it, and the menu tells the player once.</summary>
public static class DamagedRecords
{
    const string Suffix = "_damaged";
    const string Unreadable = "ui_save_unreadable|";
    const string Untold = "DamageUntold";       // the message, saved: the game may be closed before its menu

    /// <summary>At the start of the game: checks whether the file of all records could be read.</summary>
    public static void LookAtFile()
    {
        if (Prefs.Lost is { } file)
            Note(Unreadable + file);
        else if (Prefs.IsOlder)
            Note("ui_save_backup");
    }

    public static void Keep(string key, string text, string mistake)
    {
        string aside = key + Suffix;
        for (int i = 2; Prefs.Has(aside) && Prefs.GetText(aside) != text; i++)
            aside = key + Suffix + i;
        if (!Prefs.Has(aside))          // some records are written seldom: the next start finds the same one again
        {
            Prefs.Set(aside, text);
            Note("ui_damaged_save");
        }
        Log.Error($"{key}: {mistake}; the saved text is kept as {aside}");
    }

    /// <summary>
    /// Older versions cannot read today's records: if a player starts one, it puts them aside and begins a new career.
    /// This brings a record back, and keeps that of the new career with "_older" behind its key. False if there is none to bring back.
    /// </summary>
    internal static bool TakeBack(string key)
    {
        string aside = key + Suffix;
        for (int i = 2; Prefs.Has(key + Suffix + i); i++)
            aside = key + Suffix + i;
        string text = Prefs.GetText(aside);
        if (!text.StartsWith('{'))
            return false;

        Prefs.Set(key + "_older", Prefs.GetText(key));
        Prefs.Set(key, text);
        Prefs.Delete(aside);
        return true;
    }

    /// <summary>The message for the player; null if there is none, or it was shown.</summary>
    public static string? TakeMessage()
    {
        string message = Prefs.GetText(Untold);
        Prefs.Delete(Untold);
        if (message == "")
            return null;
        return Texts.Say(Prefs.Lost is { } file ? Unreadable + file : message);     // it may have been renamed since
    }

    /// <summary>The first message is the most important one: the file is checked before its records.</summary>
    static void Note(string message)
    {
        if (!Prefs.Has(Untold))
            Prefs.Set(Untold, message);
    }
}
