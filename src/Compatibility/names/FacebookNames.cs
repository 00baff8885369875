using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the visitors' book.</summary>
[EditorBrowsable(Never)]
public static class FacebookNames
{
    extension(FacebookLogin)
    {
        /// <summary>Another way to begin; there is only one book.</summary>
        [EditorBrowsable(Never)] public static void FB_Init() => FacebookLogin.Init();
    }

    extension(FacebookLogin login)
    {
        /// <summary>By their ids: the player alone.</summary>
        [EditorBrowsable(Never)] public Dictionary<string, FriendInfo> lstFacebookFriend => new() { [login.MySelf.id] = login.MySelf };

        [EditorBrowsable(Never)] public void FacebookWallPostingSucess() => FacebookLogin.OnFacebookWallPostingSucceed?.Invoke();
        [EditorBrowsable(Never)] public void FacebookWallPostingFailure() => FacebookLogin.OnFacebookWallPostingFailure?.Invoke();
    }
}
