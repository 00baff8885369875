namespace Clankdown.Rules;

/// <summary>The other players in the visitors' book.</summary>
public static class FBLeaderboardManager
{
    /// <summary>Calls back once with their ids; with none if the book cannot be read.</summary>
    public static void GetFacebookFriendsData(Action<List<string>> callback) =>
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(FacebookLogin.Book + "me/friends", null, 0, (reply, _) =>
        {
            var friends = QNJsonHelper.Deserialize<Dictionary<string, List<Dictionary<string, string>>>>(Util.Text(reply))?.GetValueOrDefault("data");
            callback([.. (friends ?? []).Select(friend => friend.GetValueOrDefault("id", "")).Distinct()]);
        }, method: HTTPMethod.GET));
}
