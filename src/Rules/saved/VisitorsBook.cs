namespace Clankdown.Rules;

/// <summary>The visitors' book: the log-in of a game that never goes online. Players who have signed it get a robot.</summary>
public static class VisitorsBook
{
    const string File = "services/visitors.csv", SignedKey = "IsAutherizeForPublish";

    /// <summary>Raised when the player has signed.</summary>
    public static readonly Signal Signed = new();

    public static bool IsSigned
    {
        get => Prefs.GetText(SignedKey) == bool.TrueString;
        internal set => Prefs.Set(SignedKey, $"{value}");
    }

    public static void Sign()
    {
        IsSigned = true;
        Signed.Send();
    }

    /// <summary>Logs out.</summary>
    public static void Leave() => IsSigned = false;

    /// <summary>The robots that have signed it before the player.</summary>
    public static IEnumerable<string> Visitors =>
        Content.Load<DataFile>(File)?.Rows.Select(row => row["robot"]) ?? [];
}
