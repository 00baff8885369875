namespace Clankdown.Compatibility;

/// <summary>
/// Leaderboards of the live services: the best of all, of a country or of friends, by day, week and for ever. The player always stands on them.
/// </summary>
public static class LeaderboardManager
{
    const string NoRank = "-", LogPrefix = "QNLeaderboardmanager->>";
    const int SecondsToAnswer = 20;

    static readonly LeaderBoardType[] Types = [LeaderBoardType.DAILY, LeaderBoardType.WEEKLY, LeaderBoardType.LIFETIME];

    static Dictionary<(LeaderBoardCategory, LeaderBoardType), List<LeaderboardPlayerDetail>> Known => App.State<Data>().Known;

    public static void PostScore(string id, int score, string userName, Action<bool>? callback) => PostScore(id, score, userName, "", "", callback);

    public static void PostScore(string id, int score, string userName, string facebookId, string countryCode, Action<bool>? callback)
    {
        ServerRequestData data = new() { id = id, point = $"{score}", facebookId = facebookId, countryCode = countryCode, userDetail = new() { name = userName, pic = "", lan = "en" } };
        Send(AddressOf("submitScoreQN"), data.Encrypt(), reply =>
            callback?.Invoke(NetworkUtil.IsOk(reply?.GetValueOrDefault("status"))));
    }

    /// <summary>Calls back with a list for each time that was asked for, as far as there are any. Friends come with their faces.</summary>
    public static void GetLeaderboardFromServer(string userName, string userScore, LeaderboardRequestData request,
        Action<Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>>>? callback)
    {
        App.State<Data>().Player = new(request.id ?? "", NoRank, userScore, userName, request.countryCode ?? "");
        GetLeaderBoardFromServer(AddressOf("getLeaderboard"), new ServerRequestData(request, userScore), callback);
    }

    /// <summary>The same from any address. The player is the one of the last request.</summary>
    public static void GetLeaderBoardFromServer(string? url, ServerRequestData data,
        Action<Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>>>? callback) =>
        Send(url, data.ToJsonString(), reply =>
        {
            var category = reply?.PartOf($"{data.lbCategory}".ToLowerInvariant());
            Dictionary<LeaderBoardType, List<LeaderboardPlayerDetail>> lists = [];
            foreach (LeaderBoardType type in Types)
                if (Read(category?.GetValueOrDefault($"{type}".ToLowerInvariant())) is { Count: > 0 } rows)
                    lists[type] = Known[(data.lbCategory, type)] = Sort(rows, App.State<Data>().Player);
            if (data.lbCategory == LeaderBoardCategory.FRIENDS)
                QNImageUtil.DownloadImagesFromUrl(lists.Values.SelectMany(rows => rows).Select(row => row.profileImageUrl).Distinct(),
                    () => callback?.Invoke(lists));
            else
                callback?.Invoke(lists);
        });

    public static string GetImagePath(string address) => address == "" ? "" : new QNImageUtil(address).DownloadedImagePath;

    /// <summary>Null as long as it has not been fetched.</summary>
    public static Texture? GetProfileImage(string address) => address == "" ? null : QNImageUtil.LoadFromUrlIfExist(address);

    public static List<LeaderboardPlayerDetail> GetLeaderboardFromCache(LeaderBoardCategory category, LeaderBoardType type) =>
        Known.GetValueOrDefault((category, type)) ?? [];

    /// <summary>Gives the player's row a new score, or the list a new row.</summary>
    public static List<LeaderboardPlayerDetail>? AddCurrentPlayerDetails(string userId,
        string userName, int score, string countryCode, List<LeaderboardPlayerDetail>? list)
    {
        if (list?.Find(row => row.name == userName) is { } known)
            known.score = $"{score}";
        else
            list?.Add(new(userId, NoRank, $"{score}", userName, countryCode));
        return list;
    }

    /// <summary>The best first. A player who is not among them takes the last place.</summary>
    static List<LeaderboardPlayerDetail> Sort(List<LeaderboardPlayerDetail> rows, LeaderboardPlayerDetail? player)
    {
        List<LeaderboardPlayerDetail> sorted = [.. rows.OrderByDescending(row => row.GetScore())];
        if (player != null && !sorted.Exists(row => row.id == player.id))
            sorted[^1] = player;
        return sorted;
    }

    static List<LeaderboardPlayerDetail>? Read(object? list) => QNJsonHelper.Deserialize<List<FriendInfo?>>(QNJsonHelper.Serialize(list))?
        .OfType<FriendInfo>()
        .Select(entry => new LeaderboardPlayerDetail(entry.id ?? "", $"{entry.rank}", $"{entry.point}", entry.userDetail?.name ?? "", entry.CountryCode ?? ""))
        .ToList();

    static string? AddressOf(string operation) => NetworkUtil.Address(ProjectManager.GetInstance()?.leaderboardUrl, operation);

    static void Send(string? url, string? body, Action<Dictionary<string, object?>?> callback) =>
        NetworkUtil.WebRequest_Post(url, body ?? "", SecondsToAnswer,
            (reply, _) => callback(QNJsonHelper.Deserialize<Dictionary<string, object?>>(reply)), LogPrefix);

    sealed class Data
    {
        public readonly Dictionary<(LeaderBoardCategory, LeaderBoardType), List<LeaderboardPlayerDetail>> Known = [];
        public LeaderboardPlayerDetail? Player;
    }

    public class LeaderboardRequestData
    {
        public string? id, facebookId, countryCode;
        public int count;
        public string? friendList;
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

        public ServerRequestData(LeaderboardRequestData request, string score)
        {
            (id, facebookId, countryCode, count, friendList, lbCategory) =
                (request.id, request.facebookId, request.countryCode, request.count, request.friendList, request.lbCategory);
            lbType = request.lbType is { Count: > 0 } types ? types : [LeaderBoardType.LIFETIME];
            point = score;
        }

        public string? Encrypt() => CryptoUtil.EncryptData(ToJsonString());
    }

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

        [System.Text.Json.Serialization.JsonIgnore] public string? CountryCode => userDetail?.countryCode;
    }

    /// <summary>A place on a leaderboard.</summary>
    public sealed class LeaderboardPlayerDetail(string id, string rank, string score, string name, string countryCode)
    {
        public string id = id, rank = rank, score = score, name = name, countryCode = countryCode;

        /// <summary>The player's face. Once fetched it stays with the other pictures.</summary>
        public string profileImageUrl => FacebookLogin.PictureOf(id);

        public Texture? GetProfileImage() => LeaderboardManager.GetProfileImage(profileImageUrl);
        public IEnumerable<Wait> DownloadProfileImage(Action? done) => QNImageUtil.DownloadImages([profileImageUrl], done, null);

        public long GetScore() => Util.ConvertStringToLong(score, 0);
        public int GetRank() => int.TryParse(rank, out int place) ? place : 0;

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }
}

/// <summary>The players on a leaderboard.</summary>
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// <summary>The time that a leaderboard covers.</summary>
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }
