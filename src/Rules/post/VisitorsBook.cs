namespace Clankdown.Rules;

/// <summary>The visitors' book: the log-in of a game that never goes online. Players who have signed it can show others their robots.</summary>
public static class VisitorsBook
{
    /// <summary>Pages that show a robot, or a beaten foreman, to others.</summary>
    internal const string RobotPage = "/zax/facebook/robot.php", TierPage = "/zax/facebook/tier.php";

    /// <summary>The live services keep it.</summary>
    const string Address = "http://localhost/visitors/";

    internal const string IdKey = "FB_LOGIN_ID", AuthorisedKey = "FB_USER_AUTHORISED", LoggedInKey = "FB_USER_LOGGEDIN";
    const string SignedKey = "IsAutherizeForPublish";

    /// <summary>Raised when the player has signed.</summary>
    public static ref Action? Signed => ref App.State<Events>().Signed;

    public static bool IsSigned
    {
        get => Prefs.GetText(SignedKey) == bool.TrueString;
        internal set => Prefs.Set(SignedKey, $"{value}");
    }

    public static void Sign()
    {
        Prefs.Set(IdKey, DeviceInfoManager.GetDeviceUniqueIdentifier());
        Prefs.Set(AuthorisedKey, 1);
        IsSigned = true;
        Signed?.Invoke();
    }

    /// <summary>Logs out.</summary>
    public static void Leave()
    {
        IsSigned = false;
        foreach (string key in (string[])[LoggedInKey, AuthorisedKey, IdKey])
            Prefs.Delete(key);
    }

    /// <summary>The welcome for a player who has just signed.</summary>
    public static string Welcome(bool withRobot) =>
        withRobot ? $"{Texts.Of("fb_login_success")}\n{Texts.Of("fb_duhh_unlocked")}" : Texts.Of("fb_login_success");

    /// <summary>Calls back once with the ids of all who have signed; with none if the book cannot be read.</summary>
    public static void AskForVisitors(Action<List<string>> callback) =>
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(Address + "me/friends", null, 0, (reply, _) =>
        {
            var visitors = QNJsonHelper.Deserialize<Dictionary<string, List<Dictionary<string, string>>>>(Util.Text(reply))?.GetValueOrDefault("data");
            callback([.. (visitors ?? []).Select(visitor => visitor.GetValueOrDefault("id", "")).Distinct()]);
        }, method: HTTPMethod.GET));

    /// <summary>The address of a visitor's portrait.</summary>
    public static string PictureOf(string id) => $"{Address}{Uri.EscapeDataString(id)}/picture?type=square";

    /// <summary>Tells the others of a success, if the player has signed: a line beside the analytics events.</summary>
    /// <param name="page">The page that shows it.</param>
    public static void Share(string action, string kind, string page)
    {
        if (IsSigned)
            Analytics.Write("Story", action, kind, page);
    }

    sealed class Events
    {
        public Action? Signed;
    }
}
