using System.Diagnostics;
using System.Text;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class WebTests : EngineTest
{
    [Fact]
    public void It_answers_in_any_case_and_a_failure_has_no_body()
    {
        using RawServer server = new(Answer);
        WebReply good = Ask($"{server.Address}"), missing = Ask(server.Address + "missing"), late = Ask(server.Address + "never", 1);
        Assert.Equal((200, "hello", "CH", null), (good.Status, Encoding.UTF8.GetString(good.Body!), good.Headers["x-country"], good.Error));
        Assert.Equal((404, null, "404 Not Found"), (missing.Status, missing.Body, missing.Error));
        Assert.Equal((0, null, "no answer within 1 s"), (late.Status, late.Body, late.Error));
        WebReply away = Ask(server.Address + "away");       // not followed: it leads off this machine
        Assert.Equal((302, null), (away.Status, away.Body));
        Assert.NotNull(Ask("http://127.0.0.1:9/").Error);
    }

    [Theory]
    [InlineData("http://example.org/")]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("file:///etc/passwd")]
    public void Only_https_goes_out(string address) => Assert.Equal((0, "address refused"), (Ask(address).Status, Ask(address).Error));

    [Fact]
    public void A_routine_gets_the_answer_on_the_games_thread_and_time_runs_true_meanwhile()
    {
        using RawServer server = new(Answer);
        int thread = Environment.CurrentManagedThreadId;
        Stopwatch passed = Stopwatch.StartNew();
        Host.Step(App);     // true time counts from the last free step
        WebReply? reply = null;

        IEnumerable<Wait> Routine()
        {
            Task<WebReply> asked = Web.Send(new(HttpMethod.Get, server.Address + "never"), 1);
            yield return Wait.For(asked);
            reply = asked.Result;
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
        }

        new Node().Add<Spy>().Go(Routine());
        Assert.True(App.IsExpecting);
        Await(() => reply != null);
        Assert.InRange(Clock.Real.Now, 0, passed.Elapsed.TotalSeconds + 0.1);      // a busy computer may fall behind, but never run ahead
        Await(() => !App.IsExpecting);
    }

    static WebReply Ask(string address, int seconds = 20) => Web.Send(new(HttpMethod.Get, address), seconds).Result;

    static string? Answer(string question)
    {
        string good = RawServer.Good("hello", "X-Country: CH\r\n");
        return question.Split(' ')[1] switch
        {
            "/never" => null,
            "/missing" => good.Replace("200 OK", "404 Not Found"),
            "/away" => good.Replace("200 OK", "302 Found\r\nLocation: http://example.org/"),
            _ => good,
        };
    }
}
