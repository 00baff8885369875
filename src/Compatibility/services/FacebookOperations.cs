namespace Clankdown.Compatibility;

/// <summary>Older operations on the visitors' book.</summary>
public static class FacebookOperations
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
    }

    extension(FacebookLogin login)
    {
        public void LoadPicture(string fbId, Node target)
        {
            if (login.lstFacebookFriend.TryGetValue(fbId, out FriendInfo? friend))
                FacebookLogin.LoadFBPictureWithURL(friend.picURL, target);
        }
    }
}
