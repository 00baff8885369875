namespace Clankdown.Rules;

/// <summary>The visitors' book: the log-in of a game that never goes online. Players who have signed it can show others their robots.</summary>
public static class VisitorsBook
{
    /// <summary>Pages that show a robot, or a beaten foreman, to others.</summary>
    internal const string RobotPage = "/zax/facebook/robot.php", TierPage = "/zax/facebook/tier.php";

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
        new DataFile("content/" + File, Content.Folder.Text(File) ?? "", mistake => Log.Error(mistake.Message)).Rows.Select(row => row["robot"]);

    /// <summary>Tells the others of a success, if the player has signed: a line beside the analytics events.</summary>
    /// <param name="page">The page that shows it.</param>
    public static void Share(string action, string kind, string page)
    {
        if (IsSigned)
            Analytics.Write("Story", action, kind, page);
    }
}
