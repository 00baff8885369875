namespace Clankdown.Compatibility;

/// <summary>The visitors' book under its older name, with what only scripts ask of it.</summary>
public sealed class FacebookLogin
{
    const string LikedKey = "FB_LIKED_";

    public static ref Action? fbUserLogout => ref Attached.Value<Action?>();

    /// <summary>Raised when the player has signed the book, and may publish.</summary>
    public static ref Action? fbUserLoginWithReAuth => ref VisitorsBook.Signed;
    public static ref Action? fbUserLoginWithoutReAuth => ref Attached.Value<Action?>();

    /// <summary>Called with an error, if there was one, whether the player likes the page, and which page it is.</summary>
    public static ref Action<string?, bool, string?>? fbUserIsFanResponse => ref Attached.Value<Action<string?, bool, string?>?>();

    public static FacebookLogin instance => Single<FacebookLogin>.It ??= new();

    /// <summary>The page that shows a robot to others.</summary>
    public static string RobotPage => VisitorsBook.RobotPage;

    /// <summary>The page about a beaten foreman.</summary>
    public static string TierPage => VisitorsBook.TierPage;

    public static string? LikePageUrl => ProjectManager.GetInstance()?.forumUrl;
    public static string? LikePageId => ProjectManager.GetInstance()?.platformIndependentGameId;

    public static bool IsAutherizeForPublish
    {
        get => VisitorsBook.IsSigned;
        set => VisitorsBook.IsSigned = value;
    }

    public FriendInfo MySelf => Prefs.GetText(VisitorsBook.IdKey) is { Length: > 0 } id ? new() { id = id, picURL = PictureOf(id) } : new();

    public bool IsFacebookInitialised => true;

    /// <summary>Raised after the first login since the start.</summary>
    public bool IsSessionReady { get; set; }

    /// <summary>Raised after a login.</summary>
    public bool IsSessionValid => Prefs.Has(VisitorsBook.IdKey);

    /// <summary>Checks whether the player has signed the book before.</summary>
    public static void Init()
    {
        if (instance.IsSessionValid)
            instance.ReautherizeSuccess();
    }

    /// <summary>Logs in. The events report the result.</summary>
    public void Login()
    {
        IsSessionReady = true;
        VisitorsBook.Sign();
    }

    public void Logout()
    {
        IsSessionReady = false;
        VisitorsBook.Leave();
    }

    public static string Welcome(bool withRobot) => VisitorsBook.Welcome(withRobot);
    public static bool GiveRobot() => Presents.GiveVisitorsRobot();
    public static string PictureOf(string id) => VisitorsBook.PictureOf(id);
    public static void LoadFBPictureWithURL(string url, Node target) => ProfilePicture.Show(url, target);

    /// <summary>Does nothing: the profile is read when it is needed.</summary>
    public static void GetFBProfile() { }

    public static void fbLoginFailed() => Notices.Window?.Invoke("error_text", Texts.Of("fb_login_failed"));

    public static void fbNetworkNotAvailable() => Notices.Window?.Invoke("error_text", Texts.Of("no_network_msg"));

    /// <summary>A story is saved beside the analytics events.</summary>
    public void FacebookStorySharing(string action, string objectType, string objectUrl) => Analytics.Write("Story", action, objectType, objectUrl);

    public void FacebookImagePosting(eRobotCardName robotName, byte[] imageBytes) => SharedPicture.Save(robotName, imageBytes);

    /// <summary>Answers by the event. A player who does not like the page yet is led there, if there is an address: the next answer is yes.</summary>
    public void CheckIsFan(string? pageId, string? pageUrl)
    {
        string? mistake = string.IsNullOrEmpty(pageId) ? "Invalid Data"
            : !IsSessionValid ? "User Not LoggedIn"
            : !Prefs.Has(LikedKey + pageId) ? "Not a Fan"
            : null;
        fbUserIsFanResponse?.Invoke(mistake, mistake == null, pageId);
        if (mistake == "Not a Fan" && pageUrl != null)
            NavigateToLikePage(pageUrl, pageId);
    }

    public void NavigateToLikePage(string? pageUrl, string? pageId)
    {
        if (pageUrl == null || pageId == null)
            fbUserIsFanResponse?.Invoke("Invalid Data", false, pageId);
        else if (!IsSessionValid)
            fbUserIsFanResponse?.Invoke("User Not LoggedIn", false, pageId);
        else if (WebPage.Open(pageUrl))
            Prefs.Set(LikedKey + pageId, 1);
    }

    internal void ReautherizeSuccess()
    {
        IsAutherizeForPublish = true;
        fbUserLoginWithReAuth?.Invoke();
    }

    public static string facebookId => instance.MySelf.id;
    public static string facebookPicURL => instance.MySelf.picURL;
    /// <summary>A book on the player's own machine has no key.</summary>
    public string? accessToken => null;
    public static ref Action? fbUserLoginFailed => ref Attached.Value<Action?>(fbLoginFailed);
    public static ref Action? fbNetworkError => ref Attached.Value<Action?>(fbNetworkNotAvailable);
    public void Reautherize() => ReautherizeSuccess();
    /// <summary>Another way to begin; there is only one book.</summary>
    public static void FB_Init() => Init();
    /// <summary>By their ids: the player alone.</summary>
    public Dictionary<string, FriendInfo> lstFacebookFriend => new() { [MySelf.id] = MySelf };
    public void FacebookWallPostingSucess() => OnFacebookWallPostingSucceed?.Invoke();
    public void FacebookWallPostingFailure() => OnFacebookWallPostingFailure?.Invoke();
    /// <summary>A story has reached the others, or has not.</summary>
    public static ref Action? OnFacebookWallPostingSucceed => ref Attached.Value<Action?>();
    public static ref Action? OnFacebookWallPostingFailure => ref Attached.Value<Action?>();
    public static ref Action<string, object?>? fbUserLikesResponse => ref Attached.Value<Action<string, object?>?>();

    public void LoadPicture(string fbId, Node target)
    {
        if (lstFacebookFriend.TryGetValue(fbId, out FriendInfo? friend))
            LoadFBPictureWithURL(friend.picURL, target);
    }
}

/// <summary>The other players in the visitors' book.</summary>
public static class FBLeaderboardManager
{
    /// <summary>Calls back once with their ids; with none if the book cannot be read.</summary>
    public static void GetFacebookFriendsData(Action<List<string>> callback) => VisitorsBook.AskForVisitors(callback);
}

/// <summary>A page of the visitors' book.</summary>
public sealed class FriendInfo
{
    public string id = "", first_name = "", last_name = "", picURL = "", email = "";
    public Texture? pic;
    public string score = "";
    public int rank;
    public string newsfeed = "";
    public bool isGiftSent;
}
