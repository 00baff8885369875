/*
 * Drives the inbox with made-up answers of its service and checks which parcels can be opened.
 * Parcel and Reply build the JSON, and Ask puts it into _body, refreshes the inbox and returns the
 * names. Opening the game again on the same server stands for a later launch, which has to find
 * the stored parcels.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The inbox against services that answer as they like.</summary>
public sealed class InboxClientTests : ServicesTest
{
    readonly RawServer _server;
    string _body = "";

    public InboxClientTests()
    {
        _server = new(_ => RawServer.Good(_body));
        Open(_server);
    }

    [Fact]
    public void Parcel_can_be_opened_once_between_its_start_and_its_end()
    {
        // Windows in seconds from now: tin until 60, late from 30 to 90. "endless" has begun but
        // names no end, and a parcel from the service is not offered without one.
        string tin = Parcel(1, "tin", -1, 60), late = Parcel(2, "late", 30, 90), endless = Parcel(3, "endless", -1);
        Assert.Equal("tin", Ask(Reply(tin, late, endless)));
        // Run counts steps, sixty to a second, so 40 seconds pass: late has begun and tin still
        // holds.
        Run(40 * 60);
        Assert.Equal("tin late", Names(Inbox.GetAllRewardList()));

        Inbox.GetReward(1)!.SetIsRewardCollected(true);
        Assert.Equal("late", Names(Inbox.GetAllRewardList()));
        // The service sends tin again, yet it stays collected.
        Assert.Equal("late", Ask(Reply(tin, late)));
        // 100 seconds in all, which is past the end of late.
        Run(60 * 60);
        Assert.Equal("", Names(Inbox.GetAllRewardList()));
    }

    [Theory]
    [InlineData("""{"status":"ok","rewardResponseList":[]}""")]
    [InlineData("""{"status":"error","rewardResponseList":[]}""")]
    [InlineData("<html>")]
    [InlineData("")]
    public void An_answer_without_parcels_takes_none_away(string reply)
    {
        Assert.Equal("tin", Ask(Reply(Parcel(1, "tin", -1, 600))));
        Assert.Equal("tin", Ask(reply));
        // The parcel must also outlast a new launch, so it is read from what was stored.
        Open(_server);
        Assert.Equal("tin", Ask("""{"status":"ok"}"""));
    }

    [Fact]
    public void Parcels_from_the_game_itself_stay_until_they_are_opened()
    {
        Inbox.PushLocalRewardToInbox(new() { rewardName = "cake" });
        Open(_server);
        Inbox.PushLocalRewardToInbox(new() { rewardName = "tea" });
        // An end of 1 lies far in the past, so this parcel never shows.
        Inbox.PushLocalRewardToInbox(new() { rewardName = "stale", expiredTimeStamp = 1 });
        Open(_server);
        // Parcels of the service come first, then the game's own in the order they were added;
        // none of those needs an end.
        Assert.Equal("tin cake tea", Ask(Reply(Parcel(1, "tin", -1, 600))));

        Inbox.GetAllRewardList()![1].SetIsRewardCollected(true);
        Assert.Equal("tin tea", Ask(""));
    }

    /// <summary>What can be opened after this answer.</summary>
    string Ask(string reply)
    {
        // Only JSON is encrypted. Other replies go out as they are, to be unreadable to the inbox.
        _body = reply.StartsWith('{') ? CryptoUtil.EncryptData(reply)! : reply;
        List<string> answers = [];
        Inbox.RefreshServerInboxData((parcels, _) => answers.Add(Names(parcels)), shouldAssignImages: false, "English", Now);
        Await(() => answers.Count > 0);
        // One refresh must answer exactly once.
        return Assert.Single(answers);
    }

    /// <param name="from">Seconds from now.</param>
    static string Parcel(long id, string name, int from, int? to = null) =>
        $$"""{"rwd_id":{{id}},"rwd_name":"{{name}}","create_ts":{{Now + from * 1000}}{{(to == null ? "" : $",\"expire_ts\":{Now + to * 1000}")}}}""";

    static string Reply(params string[] parcels) =>
        $$"""{"status":"OK","rewardVersion":"1","sortBy":"create_ts","rewardResponseList":[{{string.Join(',', parcels)}}]}""";

    static string Names(List<Inbox.Reward>? parcels) => string.Join(' ', (parcels ?? []).Select(parcel => parcel.RewardName));

    /// <summary>
    /// In milliseconds, which is why Parcel multiplies its seconds by 1000.
    /// </summary>
    static long Now => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();
}
