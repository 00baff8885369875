namespace Clankdown.Game;

/// <summary>The visitors' book: a social login that never leaves this machine.</summary>
public sealed partial class FacebookLogin
{
    const string IdKey = "FB_LOGIN_ID", AuthorisedKey = "FB_USER_AUTHORISED", PublishKey = "IsAutherizeForPublish";

    /// <summary>The page that shows a robot to others.</summary>
    public static string RobotPage => "/zax/facebook/robot.php";

    /// <summary>The page that tells of a beaten foreman.</summary>
    public static string TierPage => "/zax/facebook/tier.php";

    public static ref Action? fbUserLoginFailed => ref App.State<Events>().Failed;
    public static ref Action? fbUserLogout => ref App.State<Events>().LoggedOut;

    /// <summary>The player is in the book, and may publish.</summary>
    public static ref Action? fbUserLoginWithReAuth => ref App.State<Events>().LoggedIn;
    public static ref Action? fbUserLoginWithoutReAuth => ref App.State<Events>().LoggedInOnly;
    public static ref Action? fbNetworkError => ref App.State<Events>().NoNetwork;

    public static FacebookLogin instance => Single<FacebookLogin>.It ??= new();

    public static void Init() => _ = instance;

    /// <summary>Whether the player lets the game tell stories.</summary>
    public static bool IsAutherizeForPublish
    {
        get => Prefs.GetText(PublishKey) == bool.TrueString;
        set => Prefs.Set(PublishKey, $"{value}");
    }

    public bool IsFacebookInitialised => true;

    /// <summary>Somebody is logged in.</summary>
    public bool IsSessionValid => Prefs.Has(IdKey);

    /// <summary>The outcome comes through the events.</summary>
    public void Login(Action<bool>? callback)
    {
        Prefs.Set(IdKey, DeviceInfoManager.GetDeviceUniqueIdentifier());
        Prefs.Set(AuthorisedKey, 1);
        IsAutherizeForPublish = true;
        fbUserLoginWithReAuth?.Invoke();
    }

    public void Logout()
    {
        IsAutherizeForPublish = false;
        Prefs.Delete(IdKey);
        Prefs.Delete(AuthorisedKey);
    }

    public void FacebookStorySharing(string action, string objectType, string objectUrl) { }

    sealed class Events
    {
        public Action? Failed, LoggedOut, LoggedIn, LoggedInOnly, NoNetwork;
    }
}
