namespace Clankdown.Compatibility;

/// <summary>What else the visitors' book was once asked for.</summary>
public static class FacebookNames
{
    sealed class Events
    {
        public Action? Told, NotTold;
        public Action<string, object?>? Likes;
    }

    extension(FacebookLogin)
    {
        /// <summary>A story has reached the others, or has not.</summary>
        public static ref Action? OnFacebookWallPostingSucceed => ref App.State<Events>().Told;
        public static ref Action? OnFacebookWallPostingFailure => ref App.State<Events>().NotTold;
        public static ref Action<string, object?>? fbUserLikesResponse => ref App.State<Events>().Likes;

        /// <summary>Another way to begin; there is only one book.</summary>
        public static void FB_Init() => FacebookLogin.Init();
    }

    extension(FacebookLogin login)
    {
        /// <summary>By their ids: the player alone.</summary>
        public Dictionary<string, FriendInfo> lstFacebookFriend => new() { [login.MySelf.id] = login.MySelf };

        public void LoadPicture(string fbId, Node target)
        {
            if (login.lstFacebookFriend.TryGetValue(fbId, out FriendInfo? friend))
                FacebookLogin.LoadFBPictureWithURL(friend.picURL, target);
        }

        public void FacebookWallPostingSucess() => FacebookLogin.OnFacebookWallPostingSucceed?.Invoke();
        public void FacebookWallPostingFailure() => FacebookLogin.OnFacebookWallPostingFailure?.Invoke();
    }
}
