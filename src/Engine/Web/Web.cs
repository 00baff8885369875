namespace Clankdown.Engine;

public static class Web
{
    static readonly HttpClient Client = new();
    sealed class Count { public int Open; }
    public static bool IsBusy => Volatile.Read(ref App.State<Count>().Open) > 0;
    public static Task<WebReply> Send(HttpRequestMessage request, int seconds = 20)
    {
        if (request.RequestUri is not { IsAbsoluteUri: true } u || !(u.Scheme == "https" || u.Scheme == "http" && u.IsLoopback)) return Task.FromResult(new WebReply(0, new Dictionary<string, string>(), null, "address refused"));
        Count count = App.State<Count>();
        Interlocked.Increment(ref count.Open);
        return Go();
        async Task<WebReply> Go()
        {
            using CancellationTokenSource stop = new(TimeSpan.FromSeconds(seconds < 1 ? 20 : seconds));
            try
            {
                using HttpResponseMessage r = await Client.SendAsync(request, stop.Token).ConfigureAwait(false);
                byte[] body = await r.Content.ReadAsByteArrayAsync(stop.Token).ConfigureAwait(false);
                var headers = r.Headers.Concat(r.Content.Headers).ToDictionary(h => h.Key, h => string.Join(",", h.Value), StringComparer.OrdinalIgnoreCase);
                return (int)r.StatusCode >= 400 ? new((int)r.StatusCode, headers, null, r.ReasonPhrase) : new((int)r.StatusCode, headers, body, null);
            }
            catch (Exception e) { return new(0, new Dictionary<string, string>(), null, e.Message); }
            finally { Interlocked.Decrement(ref count.Open); }
        }
    }
}
