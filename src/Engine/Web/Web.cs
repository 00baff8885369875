namespace Clankdown.Engine;

/// <summary>The HTTP client for the live services.</summary>
public static class Web
{
    const int UsualSeconds = 20;
    const int LargestBody = 64 << 20;

    static readonly HttpClient Secure = Client(new() { AllowAutoRedirect = true });                     // only ever to https (TLS)
    static readonly HttpClient Local = Client(new() { AllowAutoRedirect = false, UseProxy = false });   // plain http must not leave this machine

    sealed class Open
    {
        public int Count;
    }

    /// <summary>Whether a request of this game is waiting for its answer, so that time must not run faster than real time.</summary>
    public static bool IsBusy => Stage.State<Open>().Count > 0;

    /// <summary>
    /// Sends a request and never throws. A status of 300 or more counts as a failure. A time-out below 1 s means 20 s.
    /// Plain http can only reach this machine. A coroutine waits for the answer by <see cref="Wait.For(Task)"/>.
    /// </summary>
    public static Task<WebReply> Send(HttpRequestMessage request, int seconds = UsualSeconds)
    {
        HttpClient? client = request.RequestUri switch
        {
            { IsAbsoluteUri: true, Scheme: "https" } => Secure,
            { IsAbsoluteUri: true, Scheme: "http", IsLoopback: true } => Local,
            _ => null,
        };
        if (client == null)
            return Task.FromResult(Failed("address refused"));

        Task opening = Stage.Current.Host.Opening;
        Task saved = Prefs.Written;         // a server must not hear of progress that a crash could still undo
        return Expect(Task.Run(async () =>
        {
            await opening.ConfigureAwait(false);
            await saved.ConfigureAwait(false);
            return await Ask(client, request, TimeSpan.FromSeconds(seconds < 1 ? UsualSeconds : seconds)).ConfigureAwait(false);
        }));
    }

    /// <summary>Keeps <see cref="IsBusy"/> true until the game has received this answer, for example while a worker still decodes it.</summary>
    public static T Expect<T>(T answer) where T : Task
    {
        Open open = Stage.State<Open>();
        open.Count++;
        answer.ContinueWith(_ => Stage.Post(() => open.Count--), TaskScheduler.Default);
        return answer;
    }

    static async Task<WebReply> Ask(HttpClient client, HttpRequestMessage request, TimeSpan timeOut)
    {
        try
        {
            using CancellationTokenSource cancellation = new(timeOut);
            using HttpResponseMessage reply = await client.SendAsync(request, cancellation.Token).ConfigureAwait(false);
            byte[] body = await reply.Content.ReadAsByteArrayAsync(cancellation.Token).ConfigureAwait(false);
            Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
            foreach (var (name, values) in reply.Headers.Concat(reply.Content.Headers))
                headers[name] = string.Join(",", values);
            int status = (int)reply.StatusCode;
            return status < 300 ? new(status, headers, body, null) : new(status, headers, null, $"{status} {reply.ReasonPhrase}");
        }
        catch (OperationCanceledException)
        {
            return Failed($"no answer within {timeOut.TotalSeconds} s");
        }
        catch (Exception e)
        {
            return Failed(e.Message);
        }
    }

    static WebReply Failed(string error) => new(0, new Dictionary<string, string>(), null, error);

    static HttpClient Client(SocketsHttpHandler handler)
    {
        handler.UseCookies = false;
        return new(handler) { MaxResponseContentBufferSize = LargestBody, Timeout = Timeout.InfiniteTimeSpan };
    }
}
