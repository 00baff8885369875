namespace Clankdown.Rules;

/// <content>Pages that the player likes: those opened from here.</content>
public sealed partial class FacebookLogin
{
    const string LikedKey = "FB_LIKED_";

    public static string? LikePageUrl => ProjectManager.GetInstance()?.forumUrl;
    public static string? LikePageId => ProjectManager.GetInstance()?.platformIndependentGameId;

    /// <summary>Called with an error, if there was one, whether the player likes the page, and which page it is.</summary>
    public static ref Action<string?, bool, string?>? fbUserIsFanResponse => ref App.State<Events>().Fan;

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
}
