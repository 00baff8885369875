using System.Text.RegularExpressions;

namespace Clankdown.Online;

/// <content>Downloads headers, files and pictures.</content>
public static partial class NetworkUtil
{
    const int DownloadSeconds = 300;

    /// <summary>Asks only for the headers; null after a failure, except for replies with an error status.</summary>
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

    /// <summary>Calls back with the text, its tag and whether it came.</summary>
    public static IEnumerable<Wait> DownloadFile(string? url, Action<string?, string?, bool>? callback, string logPrefix) =>
        Download(url, (body, tag) => callback?.Invoke(Util.Text(body), tag, body != null), logPrefix, "DownloadingFile From Url: ");

    public static IEnumerable<Wait> DownloadImage(string? url, Action<Texture?, string?>? callback, string logPrefix) =>
        Download(url, (body, tag) => callback?.Invoke(Util.GetTexture(body), tag), logPrefix, "DownloadingImage From Url: ");

    /// <summary>Whether the server's copy differs from the one with this tag. Without an address it does not; without an answer it does.</summary>
    public static IEnumerable<Wait> IsFileChangeOnServer(string? url, string localMD5, Action<bool>? callback)
    {
        if (string.IsNullOrEmpty(url))
        {
            callback?.Invoke(false);
            yield break;
        }

        Task<WebReply> reply = Head(url);
        yield return Wait.For(reply);
        bool isChanged = !IsFileChangedOnServer(reply.Result, localMD5);
        Debug.Log($"NetworkUtil.IsFileChangeOnServer()->>Is File Updated on Server, Url: {WithoutQuery(url)}, Result: {isChanged}");
        callback?.Invoke(isChanged);
    }

    /// <summary>Despite its name: whether the server's copy is the one with this tag.</summary>
    public static bool IsFileChangedOnServer(WebReply request, string localMD5) =>
        request.Error == null && GetServerETag(request) is { Length: > 0 } tag && tag == localMD5;

    /// <summary>Digits and letters of the reply's "ETag".</summary>
    public static string GetServerETag(WebReply? reply) => NoTagSign().Replace(reply?.Headers.GetValueOrDefault("ETag") ?? "", "");

    /// <summary>The time-out for whole files and pictures.</summary>
    internal static Task<WebReply> Get(string? url) => Web.Send(new(HttpMethod.Get, Address(url)), DownloadSeconds);

    internal static Task<WebReply> Head(string? url, int seconds = 0) => Web.Send(new(HttpMethod.Head, Address(url)), seconds);

    /// <summary>Calls back with the content and its tag, both null after a failure.</summary>
    static IEnumerable<Wait> Download(string? url, Action<byte[]?, string?> done, string logPrefix, string what)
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
