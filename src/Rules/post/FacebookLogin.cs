namespace Clankdown.Rules;

/// <summary>The visitors' book: a social login that never leaves this machine. Players who have signed it can show others their robots.</summary>
public sealed partial class FacebookLogin
{
    /// <summary>It is stored by the live services.</summary>
    internal const string Book = "http://localhost/visitors/";

    const string IdKey = "FB_LOGIN_ID", AuthorisedKey = "FB_USER_AUTHORISED", PublishKey = "IsAutherizeForPublish", LoggedInKey = "FB_USER_LOGGEDIN";

    public static ref Action? fbUserLogout => ref App.State<Events>().LoggedOut;

    /// <summary>Whether the player has signed the book, and may publish.</summary>
    public static ref Action? fbUserLoginWithReAuth => ref App.State<Events>().LoggedIn;
    public static ref Action? fbUserLoginWithoutReAuth => ref App.State<Events>().LoggedInOnly;

    public static FacebookLogin instance => Single<FacebookLogin>.It ??= new();

    /// <summary>Checks at the start whether the player has signed the book before.</summary>
    public static void Init()
    {
        if (instance.IsSessionValid)
            instance.ReautherizeSuccess();
    }

    /// <summary>Whether the player allows the game to share stories.</summary>
    public static bool IsAutherizeForPublish
    {
        get => Prefs.GetText(PublishKey) == bool.TrueString;
        set => Prefs.Set(PublishKey, $"{value}");
    }

    public FriendInfo MySelf { get; private set; } = new();

    public bool IsFacebookInitialised => true;

    /// <summary>Whether the player has logged in since the game started.</summary>
    public bool IsSessionReady { get; set; }

    /// <summary>Whether the player is logged in.</summary>
    public bool IsSessionValid => Prefs.Has(IdKey);

    /// <summary>Logs in. The events report the result.</summary>
    public void Login()
    {
        Prefs.Set(IdKey, DeviceInfoManager.GetDeviceUniqueIdentifier());
        Prefs.Set(AuthorisedKey, 1);
        IsSessionReady = true;
        ReautherizeSuccess();
    }

    /// <summary>The welcome for a player who has just signed.</summary>
    public static string Welcome(bool withRobot) =>
        withRobot ? $"{Texts.Of("fb_login_success")}\n{Texts.Of("fb_duhh_unlocked")}" : Texts.Of("fb_login_success");

    public static void fbLoginFailed() => Notices.Window?.Invoke("error_text", Texts.Of("fb_login_failed"));

    public static void fbNetworkNotAvailable() => Notices.Window?.Invoke("error_text", Texts.Of("no_network_msg"));

    public void Logout()
    {
        MySelf = new();
        IsAutherizeForPublish = IsSessionReady = false;
        foreach (string key in (string[])[LoggedInKey, AuthorisedKey, IdKey])
            Prefs.Delete(key);
    }

    public static void GetFBProfile() => instance.MySelf = new() { id = Prefs.GetText(IdKey), picURL = PictureOf(Prefs.GetText(IdKey)) };

    /// <summary>The address of a player's picture.</summary>
    public static string PictureOf(string id) => $"{Book}{Uri.EscapeDataString(id)}/picture?type=square";

    internal void ReautherizeSuccess()
    {
        IsAutherizeForPublish = true;
        GetFBProfile();
        fbUserLoginWithReAuth?.Invoke();
    }

    internal sealed class Events
    {
        public Action? Failed = fbLoginFailed, NoNetwork = fbNetworkNotAvailable;       // the player hears of both on any page
        public Action? LoggedOut, LoggedIn, LoggedInOnly;
        public Action<string?, bool, string?>? Fan;
    }
}
