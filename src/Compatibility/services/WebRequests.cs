namespace Clankdown.Compatibility;

/// <summary>Waits for a running request for a while of game time; a later answer is still kept.</summary>
public sealed class QNWWWRequester
{
    const float Interval = 0.5f;

    string? response;
    bool isWWWRequestCompleted;

    public IEnumerable<Wait> wwwRequestWithTimeout(Task<WebReply> www, int timeout, Action<string?> callback)
    {
        isWWWRequestCompleted = false;
        QNEngineManager.StartRoutine(WWWRequest(www));
        for (float elapsed = 0; elapsed <= timeout && !isWWWRequestCompleted; elapsed += Interval)
            yield return Wait.Seconds(Interval);
        callback(response);
    }

    IEnumerable<Wait> WWWRequest(Task<WebReply> www)
    {
        yield return Wait.For(www);
        if (www.Result.Body is { } body)
            response = Util.Text(body);
        else
            Log.Warning($"QNPlugins: {www.Result.Error}");
        isWWWRequestCompleted = true;
    }
}

/// <summary>A request that somebody is to let go of. It holds nothing once it has ended, so only the wish is kept.</summary>
public sealed class WWWInfo(Task<WebReply> www) : IDisposable
{
    public Task<WebReply> www { get; } = www;
    public bool isDisposed { get; private set; }

    public void Dispose() => isDisposed = true;
}

/// <summary>A blocking web client: the game stands still until the answer is there.</summary>
public sealed class QNWebClient(int timeOutInSecounds)
{
    public WebReply Send(HttpRequestMessage request) => Web.Send(request, timeOutInSecounds).Result;
}
