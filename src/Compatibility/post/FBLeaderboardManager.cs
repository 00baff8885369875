namespace Clankdown.Compatibility;

/// <summary>The other players in the visitors' book.</summary>
public static class FBLeaderboardManager
{
    /// <summary>Calls back once with their ids; with none if the book cannot be read.</summary>
    public static void GetFacebookFriendsData(Action<List<string>> callback) => VisitorsBook.AskForVisitors(callback);
}
