/*
 * Posts scores and fetches ranked lists. GetLeaderboardFromServer first remembers the player, then
 * posts the request; when the reply arrives, Read sorts each list and puts the player in if
 * missing. Lists with rows are kept in Known, where GetLeaderboardFromCache finds them without a
 * request, and are handed to the callback. Cache and callback share the same list objects, so a
 * change made through AddCurrentPlayerDetails shows in both.
 */
namespace Clankdown.Compatibility;

/// <summary>The players on a leaderboard, and the time that it covers.</summary>
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// <summary>
/// The names in lower case are the keys under which a reply holds its lists, as are those of the
/// categories. Renaming a member changes what is looked up.
/// </summary>
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }

/// <summary>Leaderboards of the live services: the best of all, of a country or of friends, by day, week and for ever. The player always stands on them.</summary>
public static class LeaderboardManager
{
    /// <summary>
    /// The rank of a row made here, whose place the server has not given.
    /// </summary>
    const string NoRank = "-";

    /// <summary>
    /// The last list with rows for each pair of category and time. An empty or missing list in a
    /// reply leaves the older one here.
    /// </summary>
    static Dictionary<(LeaderBoardCategory, LeaderBoardType), List<LeaderboardPlayerDetail>> Known =>
        App.State<Dictionary<(LeaderBoardCategory, LeaderBoardType), List<LeaderboardPlayerDetail>>>();

    /// <summary>The one who asked last.</summary>
    static ref LeaderboardPlayerDetail? Player => ref Attached.Value<LeaderboardPlayerDetail?>();

    public static void PostScore(string id, int score, string userName, Action<bool>? callback) => PostScore(id, score, userName, "", "", callback);

    /// <summary>
    /// The body is encrypted as a whole, while requests for lists go out as plain JSON.
    /// </summary>
    public static void PostScore(string id, int score, string userName, string facebookId, string countryCode, Action<bool>? callback)
    {
        ServerRequestData data = new() { id = id, point = $"{score}", facebookId = facebookId, countryCode = countryCode, userDetail = new() { name = userName, pic = "", lan = "en" } };
        Send(AddressOf("submitScoreQN"), data.Encrypt(), reply => callback?.Invoke(NetworkUtil.IsOk(reply?.GetValueOrDefault("status"))));
    }

    /// <summary>Calls back with a list for each time that was asked for, as far as there are any. Friends come with their faces.</summary>
    public static void GetLeaderboardFromServer(string userName, string userScore, LeaderboardRequestData request,
        Action<Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>>>? callback)
    {
        // Has to be set before the request is sent, because Read uses it when the reply arrives.
        Player = new(request.id ?? "", NoRank, userScore, userName, request.countryCode ?? "");
        GetLeaderBoardFromServer(AddressOf("getLeaderboard"), new ServerRequestData(request, userScore), callback);
    }

    /// <summary>
    /// Called directly, this leaves the remembered player as it was, so Read may add the one from
    /// an earlier request, or nobody.
    /// </summary>
    public static void GetLeaderBoardFromServer(string? url, ServerRequestData data, Action<Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>>>? callback) =>
        Send(url, data.ToJsonString(), reply =>
        {
            // FRIENDS, for example, is looked up as "friends". Without a reply the category is
            // null, and the callback gets an empty dictionary.
            var category = reply?.PartOf($"{data.lbCategory}".ToLowerInvariant());
            Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>> lists = [];
            // Tries each time, whether or not it was asked for; one without rows is left out of
            // the result.
            foreach (LeaderBoardType type in Enum.GetValues<LeaderBoardType>())
                if (Read(category?.GetValueOrDefault($"{type}".ToLowerInvariant())) is { Count: > 0 } rows)
                    lists[type] = Known[(data.lbCategory, type)] = rows;
            // The callback waits for the pictures here. A friend can stand on several lists, so
            // equal addresses are requested once.
            if (data.lbCategory == LeaderBoardCategory.FRIENDS)
                QNImageUtil.DownloadImagesFromUrl(lists.Values.SelectMany(rows => rows).Select(row => row.profileImageUrl).Distinct(), () => callback?.Invoke(lists));
            else
                callback?.Invoke(lists);
        });

    /// <summary>
    /// Hands out the cached list itself, not a copy. Without one, the new empty list is not stored.
    /// </summary>
    public static List<LeaderboardPlayerDetail> GetLeaderboardFromCache(LeaderBoardCategory category, LeaderBoardType type) => Known.GetValueOrDefault((category, type)) ?? [];

    public static string GetImagePath(string address) => address == "" ? "" : new QNImageUtil(address).DownloadedImagePath;

    /// <summary>Null as long as it has not been fetched.</summary>
    public static Texture? GetProfileImage(string address) => address == "" ? null : QNImageUtil.LoadFromUrlIfExist(address);

    /// <summary>Gives the player's row a new score, or the list a new row.</summary>
    public static List<LeaderboardPlayerDetail>? AddCurrentPlayerDetails(string userId, string userName, int score, string countryCode, List<LeaderboardPlayerDetail>? list)
    {
        // Compares names, not ids, and changes the first match. The list is not sorted again: a
        // known row keeps its place and a new one goes to the end. A null list stays null.
        if (list?.Find(row => row.name == userName) is { } known)
            known.score = $"{score}";
        else
            list?.Add(new(userId, NoRank, $"{score}", userName, countryCode));
        return list;
    }

    /// <summary>The best first. A player who is not among them takes the last place.</summary>
    static List<LeaderboardPlayerDetail> Read(object? list)
    {
        // The list comes as untyped JSON data, so it is written out and read again as FriendInfo.
        // Null entries are dropped; ranks stay as the server gave them, even though the rows are
        // sorted by points.
        List<LeaderboardPlayerDetail> rows = [.. (QNJsonHelper.Deserialize<List<FriendInfo?>>(QNJsonHelper.Serialize(list)) ?? []).OfType<FriendInfo>().OrderByDescending(row => row.point)
            .Select(row => new LeaderboardPlayerDetail(row.id ?? "", $"{row.rank}", $"{row.point}", row.userDetail?.name ?? "", row.userDetail?.countryCode ?? ""))];
        // Replaces the last row, so 50 rows stay 50, and does so after sorting, whatever the
        // player's score. An empty list stays empty. The same object can stand on several lists,
        // so a new score on one shows on the others.
        if (rows.Count > 0 && Player is { } player && !rows.Exists(row => row.id == player.id))
            rows[^1] = player;
        return rows;
    }

    static string? AddressOf(string operation) => NetworkUtil.Address(ProjectManager.GetInstance()?.leaderboardUrl, operation);

    /// <summary>
    /// Both kinds of request end here. The reply is read as plain JSON, without decryption.
    /// </summary>
    static void Send(string? url, string? body, Action<Dictionary<string, object?>?> callback) =>
        NetworkUtil.WebRequest_Post(url, body ?? "", 20, (reply, _) => callback(QNJsonHelper.Deserialize<Dictionary<string, object?>>(reply)), "QNLeaderboardmanager->>");

    /// <summary>
    /// The fields are serialized under their own names, so renaming one changes the request.
    /// </summary>
    public class LeaderboardRequestData
    {
        public string? id, facebookId, countryCode, friendList;
        public int count;
        public LeaderBoardCategory lbCategory;
        public List<LeaderBoardType>? lbType;

        public string ToJsonString() => QNJsonHelper.Serialize(this)!;
        public override string ToString() => ToJsonString();
    }

    /// <summary>The same as it is sent. No time means for ever.</summary>
    public sealed class ServerRequestData : LeaderboardRequestData
    {
        public string? gameId = ProjectManager.GetInstance()?.GameId, point;
        public FriendDetailInfo? userDetail;

        public ServerRequestData() { }

        /// <summary>
        /// Takes over the list of times without copying it; a null or empty one becomes LIFETIME
        /// alone. The user's details stay null, as only PostScore fills them.
        /// </summary>
        public ServerRequestData(LeaderboardRequestData request, string score)
        {
            (id, facebookId, countryCode, count, friendList, lbCategory) = (request.id, request.facebookId, request.countryCode, request.count, request.friendList, request.lbCategory);
            (lbType, point) = (request.lbType is { Count: > 0 } types ? types : [LeaderBoardType.LIFETIME], score);
        }

        public string? Encrypt() => CryptoUtil.EncryptData(ToJsonString());
    }

    /// <summary>
    /// Used both ways: PostScore sends it, and Read takes the name and country from it.
    /// </summary>
    public sealed class FriendDetailInfo
    {
        public string? fbId, name, pic, lan, countryCode;
    }

    public sealed class FriendInfo
    {
        public string? id, gameid, countryCode;
        public int rank;
        public long point;
        public FriendDetailInfo? userDetail;

        /// <summary>
        /// Kept out of the JSON, where countryCode already stands as a field of its own.
        /// </summary>
        [JsonIgnore] public string? CountryCode => userDetail?.countryCode;
    }

    /// <summary>A place on a leaderboard.</summary>
    public sealed class LeaderboardPlayerDetail(string id, string rank, string score, string name, string countryCode)
    {
        /// <summary>
        /// Rank and score are text, since a rank can be NoRank; GetScore and GetRank convert them
        /// at each call.
        /// </summary>
        public string id = id, rank = rank, score = score, name = name, countryCode = countryCode;

        public long GetScore() => Util.ConvertStringToLong(score, 0);
        public int GetRank() => Util.ConvertStringToInt(rank, 0);

        /// <summary>The player's face. Once fetched it stays with the other pictures.</summary>
        public string profileImageUrl => FacebookLogin.PictureOf(id);
        public Texture? GetProfileImage() => LeaderboardManager.GetProfileImage(profileImageUrl);
        public IEnumerable<Wait> DownloadProfileImage(Action? done) => QNImageUtil.DownloadImages([profileImageUrl], done, null);

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }
}
