using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class ServerTimerTests : ServicesTest
{
    const int Today = 20_000;

    readonly RawServer _server;
    readonly List<string> _told = [];
    string _reply = Period(Today);

    public ServerTimerTests()
    {
        Write("data/qn_game_info.json", """{"serverTimerUrl":"http://localhost/timer"}""");
        _server = new(_ => RawServer.Good(_reply));
        Open(_server);
        ServerTimer.OnTimerUpdateEvent += _ => _told.Add("same");
        ServerTimer.OnTimerExpiredEvent += (before, _) => _told.Add($"{before} is over");
        ServerTimer.OnTimerErrorEvent += (_, error) => _told.Add(error);
    }

    [Theory]
    [InlineData("""[{"status":"ok","timerData":{"timeId":"20000","timeRemaining":"1000"}}]""", "same")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":1000}}""", "20000 is over")]
    [InlineData("""{"status":"error","error":{"message":"closed"}}""", "closed")]
    [InlineData("""{"status":"error","error":{}}""", "Error From Server")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"timeRemaining":9000000000000000000}}""", "Error From Server")]
    [InlineData("""{"status":"ok","timerData":{"timeId":20001,"currentDateTime":-200000000000000}}""", "Error From Server")]
    [InlineData("""{"status":"busy"}""", "")]
    [InlineData("<html>", "Error From Server")]
    public void Each_answer_is_told_once(string reply, string told)
    {
        Ask();
        Assert.Equal(["same"], _told);
        _told.Clear();
        _reply = reply;
        Ask();
        Assert.Equal(told, string.Join(' ', _told));
    }

    [Theory]
    [InlineData(-4000)]        // it waits five seconds longer than the services
    [InlineData(-6000)]
    public void At_the_end_of_a_period_it_asks_for_the_next_one(int milliseconds)
    {
        _reply = Period(Today, milliseconds);
        Ask();
        _reply = Period(Today + 1);
        Await(() => ServerTimer.Instance.CurrentTimerId == Today + 1);
        Assert.Equal((2, $"same {Today} is over"), (_server.Questions.Count, string.Join(' ', _told)));
    }

    void Ask()
    {
        int before = _server.Questions.Count;
        ServerTimer.Instance.GetCurrentTimerDetails();
        ServerTimer.Instance.GetCurrentTimerDetails();      // one question at a time
        Await(() => _server.Questions.Count > before && !App.IsExpecting);
        Run(2);
        Assert.Equal(before + 1, _server.Questions.Count);
    }

    static string Period(int day, int milliseconds = 3_600_000) =>
        $$$"""{"status":"ok","timerData":{"timeId":{{{day}}},"timeRemaining":{{{milliseconds}}}}}""";
}
