namespace Clankdown.Rules;

/// <summary>Migration of players who come from an older version.</summary>
public static class OldTutorials
{
    /// <summary>Versions with another tutorial: players who are still in it start again.</summary>
    static readonly string[] Versions = ["0.0.73", "0.1.18", "1.0.0", "1.0.22"];

    /// <summary>Has the version of the game that has saved last.</summary>
    public const string VersionKey = "PrefsGameVersion";

    /// <summary>Had the player's lesson, as its chapter and its number there: "1|||3".</summary>
    internal const string PlaceKey = "FtueData", Separator = "|||";

    static readonly string[] Records = ["PlayerGameData", "Wallet", "TauntData", "FTUECheckPoint", PlaceKey];

    /// <summary>Called before the saved game is loaded.</summary>
    public static void Forget()
    {
        string oldest = Prefs.GetText("Key_LAST_SAVED_GAME_VERSION");       // where the first versions saved it
        if (!Versions.Contains(Prefs.GetText(VersionKey, oldest)))
            return;

        if (Prefs.GetInt("FTUEActive") == 0)
            Prefs.Set("ShowQuestInfo", 1);
        else
            foreach (string record in Records)
                Prefs.Delete(record);
    }

    /// <summary>Continues at the lesson that an older version has saved. False if there is none.</summary>
    public static bool TakePlace()
    {
        string record = Prefs.GetText(PlaceKey);
        if (record.Split(Separator) is not [var chapter, var lesson, ..])
            return false;

        if (!TryRead(chapter, out FTUE_CHECKPOINT checkpoint) || !TryRead(lesson, out FTUE_CHECKPOINT_STATES state))
        {
            Log.Error($"{PlaceKey} is \"{record}\", which is no place in the tutorial.");
            return false;
        }
        Course.Now.Lesson = LessonPlace.At(checkpoint, state);
        return true;
    }

    static bool TryRead<T>(string number, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(number, out int read);
        value = (T)Enum.ToObject(typeof(T), read);
        return isNumber && Enum.IsDefined(value);
    }
}
