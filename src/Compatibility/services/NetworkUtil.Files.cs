using System.Text.RegularExpressions;

namespace Clankdown.Compatibility;

/// <content>Downloads headers, files and pictures.</content>
public static partial class NetworkUtil
{
    const int DownloadSeconds = 300;

    /// <summary>Requests only the headers. Calls back with null if there was no answer at all.</summary>
    public static IEnumerable<Wait> HeadRequest(string? url,
        Action<IReadOnlyDictionary<string, string>?>? callback, string logMsg = "NetworkUtil.HeadRequest()->>")
    {
        if (string.IsNullOrEmpty(url))
        {
            callback?.Invoke(null);
            yield break;
        }

        Debug.Log($"{logMsg}Hitting Url: {WithoutQuery(url)}");
        Task<WebReply> reply = Head(url);
        yield return Wait.For(reply);
        Debug.Log($"{logMsg}Error Msg : {reply.Result.Error}");
        callback?.Invoke(reply.Result.Status == 0 ? null : reply.Result.Headers);
    }

    public static IEnumerable<Wait> DownloadImage(string? url, Action<Texture?, string?>? callback, string logPrefix) =>
        Download(url, (body, tag) => callback?.Invoke(Util.GetTexture(body), tag), logPrefix, "DownloadingImage From Url: ");

    /// <summary>Digits and letters of the reply's "ETag".</summary>
    public static string GetServerETag(WebReply? reply) => NoTagSign().Replace(reply?.Headers.GetValueOrDefault("ETag") ?? "", "");

    /// <summary>The time-out for whole files and pictures.</summary>
    internal static Task<WebReply> Get(string? url) => Web.Send(new(HttpMethod.Get, Address(url)), DownloadSeconds);

    internal static Task<WebReply> Head(string? url, int seconds = 0) => Web.Send(new(HttpMethod.Head, Address(url)), seconds);

    /// <summary>Calls back with the content and its tag, both null after a failure.</summary>
    internal static IEnumerable<Wait> Download(string? url, Action<byte[]?, string?> done, string logPrefix, string what)
    {
        if (string.IsNullOrEmpty(url) || !Util.IsNetworkAvailable)
        {
            Debug.Log(logPrefix + (string.IsNullOrEmpty(url) ? "Url is null" : "Network is Not Available"));
            done(null, null);
            yield break;
        }

        Debug.Log($"{logPrefix}{what}{WithoutQuery(url)}");
        Task<WebReply> reply = Get(url);
        yield return Wait.For(reply);
        if (reply.Result.Error is { } error)
        {
            Debug.Log($"{logPrefix}Error in network connection, Error: {error}");
            done(null, null);
        }
        else
            done(reply.Result.Body, GetServerETag(reply.Result));
    }

    [GeneratedRegex("[^0-9a-zA-Z]+")]
    private static partial Regex NoTagSign();
}
