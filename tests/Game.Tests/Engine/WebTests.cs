/*
 * Checks web requests against a small HTTP server on this machine, whose answer depends on the
 * asked path. Ask blocks until the reply is there, while the last test waits for it in a routine
 * as the game does, with steps running meanwhile. Failures come back as a WebReply with an Error
 * and are not thrown.
 */
using System.Diagnostics;
using System.Net;
using System.Text;

namespace Clankdown.Tests;

public sealed class WebTests : EngineTest
{
    /// <summary>A server on this machine that answers by the asked path.</summary>
    sealed class Server : IDisposable
    {
        readonly HttpListener _listener = new();

        public Server()
        {
            // Starts at a random port and counts up until one is free. The old prefix is cleared
            // on each try, or the listener would ask for the taken port again.
            for (int port = Random.Shared.Next(20000, 40000); ; port++)
            {
                Address = $"http://127.0.0.1:{port}/";
                _listener.Prefixes.Clear();
                _listener.Prefixes.Add(Address);
                try
                {
                    _listener.Start();
                    break;
                }
                catch (HttpListenerException)
                {
                    // taken: the next one
                }
            }
            Task.Run(Serve);
        }

        public string Address { get; }

        async Task Serve()
        {
            while (_listener.IsListening)
            {
                HttpListenerContext asked = await _listener.GetContextAsync();
                string path = asked.Request.Url!.AbsolutePath;
                // The request is left open without an answer, so that the caller runs into its own
                // time limit.
                if (path == "/never")
                    continue;
                asked.Response.StatusCode = path == "/away" ? 302 : path == "/missing" ? 404 : 200;
                asked.Response.Headers["Location"] = path == "/away" ? "http://example.org/" : null;
                asked.Response.Headers["X-Country"] = "CH";
                await asked.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes("hello"));
                asked.Response.Close();
            }
        }

        /// <summary>
        /// Closing makes the pending GetContextAsync fail, which ends the loop in Serve.
        /// </summary>
        public void Dispose() => _listener.Close();
    }

    /// <summary>
    /// Blocks the test's thread, which works because a request needs no game step to finish.
    /// </summary>
    static WebReply Ask(string address, int seconds = 20) => Web.Send(new(HttpMethod.Get, address), seconds).Result;

    [Fact]
    public void It_answers_in_any_case_and_a_failure_has_no_body()
    {
        using Server server = new();
        WebReply good = Ask(server.Address), missing = Ask(server.Address + "missing"), late = Ask(server.Address + "never", 1);
        // The header was sent as X-Country: names are found in any letter case.
        Assert.Equal((200, "hello", "CH", null), (good.Status, Encoding.UTF8.GetString(good.Body!), good.Headers["x-country"], good.Error));
        Assert.Equal((404, null, "404 Not Found"), (missing.Status, missing.Body, missing.Error));
        Assert.Equal((0, null, "no answer within 1 s"), (late.Status, late.Body, late.Error));
        WebReply away = Ask(server.Address + "away");       // not followed: it leads off this machine
        Assert.Equal((302, null), (away.Status, away.Body));
        Assert.NotNull(Ask("http://127.0.0.1:9/").Error);
    }

    /// <summary>
    /// Plain HTTP is refused for a foreign host, though the server on this machine is reached by
    /// it. Other schemes are refused even for this machine. A refusal has status 0, as nothing was
    /// sent.
    /// </summary>
    [Theory]
    [InlineData("http://example.org/")]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("file:///etc/passwd")]
    public void Only_https_goes_out(string address) => Assert.Equal((0, "address refused"), (Ask(address).Status, Ask(address).Error));

    [Fact]
    public void A_routine_gets_the_answer_on_the_games_thread_and_time_runs_true_meanwhile()
    {
        using Server server = new();
        int thread = Environment.CurrentManagedThreadId;
        Stopwatch passed = Stopwatch.StartNew();
        Host.Step(App);     // true time counts from the last free step
        WebReply? reply = null;

        IEnumerable<Wait> Routine()
        {
            Task<WebReply> asked = Web.Send(new(HttpMethod.Get, server.Address + "never"), 1);
            yield return Wait.For(asked);
            // Does not block, as the routine is resumed after the task has ended.
            reply = asked.Result;
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
        }

        new Node().Add<Spy>().Go(Routine());
        // Go has already run the routine to its first wait, so the request is under way before any
        // step.
        Assert.True(Web.IsBusy);
        Await(() => reply != null);
        Assert.InRange(Clock.Real.Now, 0, passed.Elapsed.TotalSeconds + 0.1);      // a busy computer may fall behind, but never run ahead
        Run(1);
        Assert.False(Web.IsBusy);
    }
}
