namespace Clankdown.Compatibility;

/// <summary>The visitors' book under its older name, with what only scripts ask of it.</summary>
public sealed class FacebookLogin
{
    const string LikedKey = "FB_LIKED_";

    public static FacebookLogin instance => App.State<FacebookLogin>();

    /// <summary>Raised when the player has signed the book, and may publish.</summary>
    public static ref Action? fbUserLoginWithReAuth => ref VisitorsBook.Signed.Listeners;
    public static ref Action? fbUserLoginWithoutReAuth => ref Attached.Value<Action?>();
    public static ref Action? fbUserLoginFailed => ref Attached.Value<Action?>(fbLoginFailed);
    public static ref Action? fbNetworkError => ref Attached.Value<Action?>(fbNetworkNotAvailable);
    public static ref Action? fbUserLogout => ref Attached.Value<Action?>();
    public static ref Action<string, object?>? fbUserLikesResponse => ref Attached.Value<Action<string, object?>?>();

    /// <summary>Called with an error, if there was one, whether the player likes the page, and which page it is.</summary>
    public static ref Action<string?, bool, string?>? fbUserIsFanResponse => ref Attached.Value<Action<string?, bool, string?>?>();

    /// <summary>A story has reached the others, or has not.</summary>
    public static ref Action? OnFacebookWallPostingSucceed => ref Attached.Value<Action?>();
    public static ref Action? OnFacebookWallPostingFailure => ref Attached.Value<Action?>();
    public void FacebookWallPostingSucess() => OnFacebookWallPostingSucceed?.Invoke();
    public void FacebookWallPostingFailure() => OnFacebookWallPostingFailure?.Invoke();

    public static string? LikePageUrl => ProjectManager.GetInstance()?.forumUrl;
    public static string? LikePageId => ProjectManager.GetInstance()?.platformIndependentGameId;
    public static string facebookId => instance.MySelf.id;
    public static string facebookPicURL => instance.MySelf.picURL;
    public static bool IsAutherizeForPublish
    {
        get => VisitorsBook.IsSigned; set
        {
            if (value)
                VisitorsBook.Sign();
            else
                VisitorsBook.Leave();
        }
    }

    public FriendInfo MySelf => IsSessionValid ? new() { id = Installation.Id, picURL = PictureOf(Installation.Id) } : new();

    /// <summary>By their ids: the player alone.</summary>
    public Dictionary<string, FriendInfo> lstFacebookFriend => new() { [MySelf.id] = MySelf };
    public string? accessToken => null;
    public bool IsFacebookInitialised => true;
    public bool IsSessionValid => VisitorsBook.IsSigned;

    /// <summary>Whether the player has logged in since the start.</summary>
    public bool IsSessionReady { get; set; }

    public static void FB_Init() => Init();

    /// <summary>Checks whether the player has signed the book before.</summary>
    public static void Init()
    {
        if (instance.IsSessionValid)
            instance.Reautherize();
    }

    public void Reautherize()
    {
        IsAutherizeForPublish = true;
        fbUserLoginWithReAuth?.Invoke();
    }

    /// <summary>The events report the result.</summary>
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

    public static void GetFBProfile() { }
    public static void fbLoginFailed() => PopUpController.Note("error_text", Texts.Of("fb_login_failed"));
    public static void fbNetworkNotAvailable() => PopUpController.Note("error_text", Texts.Of("no_network_msg"));

    /// <summary>A story is saved beside the analytics events.</summary>
    public void FacebookStorySharing(string action, string objectType, string objectUrl) => Analytics.Write("Story", action, objectType, objectUrl);
    public void FacebookImagePosting(eRobotCardName robotName, byte[] imageBytes) => SharedPicture.Save(robotName, imageBytes);

    public static string PictureOf(string id) => $"http://localhost/visitors/{Uri.EscapeDataString(id)}/picture?type=square";

    /// <summary>Does nothing: the node keeps its sketch of a visitor.</summary>
    public static void LoadFBPictureWithURL(string url, Node target) { }

    public void LoadPicture(string fbId, Node target) => LoadFBPictureWithURL(PictureOf(fbId), target);

    /// <summary>Answers by the event. A player who does not like the page yet is led there, if there is an address: the next answer is yes.</summary>
    public void CheckIsFan(string? pageId, string? pageUrl)
    {
        string? mistake = string.IsNullOrEmpty(pageId) ? "Invalid Data" : !IsSessionValid ? "User Not LoggedIn" : !Prefs.Has(LikedKey + pageId) ? "Not a Fan" : null;
        fbUserIsFanResponse?.Invoke(mistake, mistake == null, pageId);
        if (mistake == "Not a Fan" && pageUrl != null)
            NavigateToLikePage(pageUrl, pageId);
    }

    public void NavigateToLikePage(string? pageUrl, string? pageId)
    {
        if (pageUrl == null || pageId == null || !IsSessionValid)
            fbUserIsFanResponse?.Invoke(IsSessionValid ? "Invalid Data" : "User Not LoggedIn", false, pageId);
        else if (WebPage.Open(pageUrl))
            Prefs.Set(LikedKey + pageId, 1);
    }
}

/// <summary>The other players in the visitors' book.</summary>
public static class FBLeaderboardManager
{
    /// <summary>Calls back once with their ids; with none if the book cannot be read.</summary>
    public static void GetFacebookFriendsData(Action<List<string>> callback) => callback([.. VisitorsBook.Visitors]);
}

/// <summary>A page of the visitors' book.</summary>
public sealed class FriendInfo
{
    public string id = "", first_name = "", last_name = "", picURL = "", email = "", score = "", newsfeed = "";
    public Texture? pic;
    public int rank;
    public bool isGiftSent;
}
