namespace Clankdown.Compatibility;

/// <content>What is asked, what comes back, and a row as it is shown.</content>
public static partial class LeaderboardManager
{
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
