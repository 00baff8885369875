namespace Clankdown.Compatibility;

/// <summary>The HTTP client for servers. The game itself never goes online.</summary>
public static class Web
{
    const int UsualSeconds = 20;
    const int LargestBody = 64 << 20;

    static readonly HttpClient Secure = Client(new() { AllowAutoRedirect = true });                     // only ever to https (TLS)
    static readonly HttpClient Local = Client(new() { AllowAutoRedirect = false, UseProxy = false });   // plain http must not leave this machine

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

        Prefs.CatchUp();        // a server must not hear of progress that a crash could still undo
        return App.Expect(Task.Run(() => Ask(client, request, TimeSpan.FromSeconds(seconds < 1 ? UsualSeconds : seconds))));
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

/// <summary>The answer to a request. <see cref="Body"/> is null and <see cref="Error"/> set if it failed; Status is 0 if there was no answer.</summary>
public sealed record WebReply(int Status, IReadOnlyDictionary<string, string> Headers, byte[]? Body, string? Error);
