/*
 * Asks three services through a local server: codes for gifts, messages of players and
 * leaderboards. The server answers every question with the current _body, so a test sets that
 * first, makes the call and lets Settle wait until the answer has been handed over. Counting the
 * server's questions shows when the game answers from memory.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Services that the game knows how to ask, should they have an address one day: codes for gifts, messages of other players, leaderboards.</summary>
public sealed class FurtherServicesTests : ServicesTest
{
    /// <summary>
    /// The answer is made when a question arrives, so it holds what _body is then.
    /// </summary>
    readonly RawServer _server;
    string _body = "";

    public FurtherServicesTests()
    {
        _server = new(_ => RawServer.Good(_body));
        // The addresses must be written before Open, which starts the game that reads them.
        Write("data/qn_game_info.json", """
            {"gameIdAndroid":"clankdown","redeemRewardUrl":"http://localhost/code","tickerSystemUrl":"http://localhost/ticker/","leaderboardUrl":"http://localhost/board/"}
            """);
        Open(_server);
    }

    [Fact]
    public void A_code_is_good_for_one_gift()
    {
        // Marking the gift as collected is what makes the game remember code A.
        Assert.Equal((false, "cake", ""), Redeem("A", """{"status":"OK","developerData":"cake"}""", isTaken: true));
        int asked = _server.Questions.Count;
        Assert.Equal((true, null, "Reward Already Claimed"), Redeem("A", ""));
        // No question was added: the code is known as used, and the service is left alone.
        Assert.Equal(asked, _server.Questions.Count);

        Assert.Equal((true, null, "Entry Not Present In Database"), Redeem("B", """{"status":"error","code":"E002"}"""));
        Assert.Equal((true, null, "Reward Already Claimed"), Redeem("C", """{"status":"error","code":"E003"}"""));
        // E003 from the service is remembered as well, so the empty reply no longer matters.
        Assert.Equal((true, null, "Reward Already Claimed"), Redeem("C", ""));
    }

    [Fact]
    public void Messages_are_told_once_each_the_oldest_first()
    {
        long now = Clock.Wall.GetUtcNow().ToUnixTimeSeconds();
        // The newer message stands first to show that they are sorted by time. The stale one is
        // 90000 seconds old, which is 25 hours, and is left out.
        _body = Util.CompressToString($$"""
            [{"md5":"b","data":"{\"data\":\"second\"}","timeStamp":"{{now - 5}}"},{"md5":"a","data":"{\"data\":\"first\"}","timeStamp":"{{now - 9}}"},
             {"md5":"c","data":"{\"data\":\"stale\"}","timeStamp":"{{now - 90000}}"}]
            """)!;
        QNTickerSystem.RefreshTickerMessagesFromServer();
        Settle();
        // With both messages told, the third call gives an empty text.
        Assert.Equal(["first", "second", ""], Enumerable.Range(0, 3).Select(_ => Told()));

        static string Told()
        {
            // Tells a callback that was never called from one that got an empty text.
            string told = "nothing";
            QNTickerSystem.GetTickerMessage(text => told = text);
            return told;
        }
    }

    [Fact]
    public void Services_with_nothing_to_tell_are_asked_three_times()
    {
        int before = _server.Questions.Count;
        for (int i = 0; i < 5; i++)
        {
            QNTickerSystem.RefreshTickerMessagesFromServer();
            Settle();
        }
        // The body is empty here, and after three such answers the last two refreshes ask nothing.
        Assert.Equal(3, _server.Questions.Count - before);
    }

    [Fact]
    public void A_leaderboard_begins_with_the_best_and_ends_with_the_player()
    {
        // The list has a gap and is out of order. Of its three rows z, with 7 points, gives way to
        // the player w with 3, who has the last place.
        _body = """{"global":{"weekly":[null,{"id":"x","rank":2,"point":95,"userDetail":{"name":"Suds"}},{"id":"y","rank":1,"point":120},{"id":"z","rank":3,"point":7}]}}""";
        string rows = "";
        LeaderboardManager.GetLeaderboardFromServer("Wren", "3", new() { id = "w", lbType = [LeaderBoardType.WEEKLY] },
            lists => rows = string.Join(' ', lists[LeaderBoardType.WEEKLY].Select(row => row.id + row.score)));
        Settle();
        Assert.Equal("y120 x95 w3", rows);
        Assert.Equal(3, LeaderboardManager.GetLeaderboardFromCache(LeaderBoardCategory.GLOBAL, LeaderBoardType.WEEKLY).Count);

        _body = """{"status":"ok"}""";
        bool isPosted = false;
        LeaderboardManager.PostScore("w", 4, "Wren", isTaken => isPosted = isTaken);
        Settle();
        Assert.True(isPosted);
    }

    (bool IsError, string? Gift, string Words) Redeem(string code, string reply, bool isTaken = false)
    {
        // Replies about codes are encrypted; an empty one stands for no usable answer.
        _body = reply == "" ? "" : CryptoUtil.EncryptData(reply)!;
        ReedemRewardAPI.ReedemRewardData? result = null;
        ReedemRewardAPI.Reedem(code, answer => result = answer);
        Settle();
        (bool, string?, string) told = (result!.IsError, result.DeveloperData, result.ErrorDesc);
        // Set after the answer was copied, so it cannot change what is compared.
        if (isTaken)
            result.IsCollected = true;
        return told;
    }

    void Settle()
    {
        // The first steps let the request go out, the last ones let the game take in the answer.
        Run(3);
        Await(() => !App.IsExpecting);
        Run(3);
    }
}
