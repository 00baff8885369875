using System.Net.Http.Headers;

namespace Clankdown.Compatibility;

public enum HTTPMethod { POST, GET }

/// <summary>HTTP requests to a server. Each calls back exactly once, in a step of the game: with the answer, or after an error or a time-out.</summary>
public static class NetworkUtil
{
    const string Json = "application/json";
    const int UsualSeconds = 10, DownloadSeconds = 300;

    /// <summary>Sends a text. POST sends it as the body; GET appends it to the address as it is. The header names no error: callers check the bytes.</summary>
    public static IEnumerable<Wait> WebRequest(string? url, string? dataToSend, int timeoutInSec, Action<byte[]?, ResponseHeader>? callback,
        HTTPMethod method, string logPrefix, string contentType = Json)
    {
        Debug.Log($"{logPrefix}Url: {WithoutQuery(url)}, dataToSend: {(method == HTTPMethod.POST ? dataToSend : "")}");
        return WebRequest(url, dataToSend, timeoutInSec, (bytes, header) =>
        {
            Debug.Log($"{logPrefix}{header.Error}, Time Consumed In Network Call (Seconds): {header.ElaspedTimeInSec}");
            header.Error = header.ConnectionResult = null;
            callback?.Invoke(bytes, header);
        }, contentType, method);
    }

    /// <summary>The same without log messages, and with the error's text in the header.</summary>
    public static IEnumerable<Wait> WebRequest(string? url, string? dataToSend, int timeoutInSec, Action<byte[]?, ResponseHeader>? callback,
        string contentType = Json, HTTPMethod method = HTTPMethod.POST)
    {
        double start = Clock.Real.Now;
        ResponseHeader header = new();
        byte[]? bytes = null;
        if (!Util.IsNetworkAvailable)
            header.Error = "Network is Not Available";
        else if (string.IsNullOrEmpty(url))
            header.Error = "Url is null or empty";
        else
        {
            Task<WebReply> reply = Web.Send(Request(url, dataToSend, method, contentType), timeoutInSec);
            yield return Wait.For(reply);
            header = new(reply.Result);
            bytes = reply.Result.Body;
            if (reply.Result.Error is { } error)
                header.Error = $"Error in network connection, Error:{error}";
        }
        header.ElaspedTimeInSec = Clock.Real.Since(start);
        callback?.Invoke(bytes, header);
    }

    public static void WebRequest_Post_With_Bytes(string? url, string dataToSend, int timeoutInSec, Action<byte[]?, ResponseHeader>? callback,
        string logPrefix, string contentType = Json) =>
        QNEngineManager.StartRoutine(WebRequest(url, dataToSend, timeoutInSec, callback, HTTPMethod.POST, logPrefix, contentType));

    /// <summary>Calls back with the reply's text, null after any failure.</summary>
    public static void WebRequest_Post(string? url, string dataToSend, int timeoutInSec, Action<string?, ResponseHeader>? callback,
        string logPrefix, string contentType = Json) =>
        WebRequest_Post_With_Bytes(url, dataToSend, timeoutInSec, (bytes, header) => callback?.Invoke(Util.Text(bytes), header), logPrefix, contentType);

    public static void WebRequest_Post(string? url, string dataToSend, string logPrefix, Action<string?, ResponseHeader>? callback) =>
        WebRequest_Post(url, dataToSend, UsualSeconds, callback, logPrefix);

    /// <summary>Asks again, at once, when nobody answered; never after an answer. Calls back with the reply's text and how it ended.</summary>
    public static IEnumerable<Wait> WebRequest_Post_Async(string url, string dataToSend, Action<string?, ResponseHeader?> callback,
        int timeoutInSec = UsualSeconds, int maxRetries = 3, string contentType = Json, string logPrefix = "")
    {
        WebReply? reply = null;
        for (int attempt = 1; attempt <= maxRetries && reply is null or { Status: 0, Error: not null }; attempt++)
        {
            Task<WebReply> answer = Web.Send(Request(url, dataToSend, HTTPMethod.POST, contentType), timeoutInSec);
            yield return Wait.For(answer);
            reply = answer.Result;
        }
        callback(Util.Text(reply?.Body), reply == null ? null : new(reply));
    }

    /// <summary>Requests only the headers. Calls back with null if there was no answer at all.</summary>
    public static IEnumerable<Wait> HeadRequest(string? url, Action<IReadOnlyDictionary<string, string>?>? callback, string logMsg = "NetworkUtil.HeadRequest()->>")
    {
        Task<WebReply> reply = Head(url);
        yield return Wait.For(reply);
        Debug.Log($"{logMsg}Error Msg : {reply.Result.Error}");
        callback?.Invoke(reply.Result.Status == 0 ? null : reply.Result.Headers);
    }

    /// <summary>Calls back with the text, its tag and whether it came.</summary>
    public static IEnumerable<Wait> DownloadFile(string? url, Action<string?, string?, bool>? callback, string logPrefix) =>
        Download(url, (body, tag) => callback?.Invoke(Util.Text(body), tag, body != null), logPrefix);
    public static IEnumerable<Wait> DownloadImage(string? url, Action<Texture?, string?>? callback, string logPrefix) =>
        Download(url, (body, tag) => callback?.Invoke(Util.GetTexture(body), tag), logPrefix);

    /// <summary>Digits and letters of the reply's "ETag".</summary>
    public static string GetServerETag(WebReply? reply) => string.Concat((reply?.Headers.GetValueOrDefault("ETag") ?? "").Where(char.IsAsciiLetterOrDigit));

    /// <summary>Despite its name: whether the server's copy is the one with this tag.</summary>
    public static bool IsFileChangedOnServer(WebReply request, string localMD5) => request.Error == null && localMD5 != "" && GetServerETag(request) == localMD5;

    /// <summary>Whether the server's copy differs from the one with this tag. Without an address it does not; without an answer it does.</summary>
    public static IEnumerable<Wait> IsFileChangeOnServer(string? url, string localMD5, Action<bool>? callback)
    {
        Task<WebReply> reply = Head(url);
        yield return Wait.For(reply);
        callback?.Invoke(!string.IsNullOrEmpty(url) && !IsFileChangedOnServer(reply.Result, localMD5));
    }

    // the game stands still until the answer is there
    public static bool DownloadFileByWebClient(string url, string localPath, int timeOutInSeconds) =>
        Util.WriteFile(localPath, new QNWebClient(timeOutInSeconds).Send(new(HttpMethod.Get, Address(url))).Body);
    public static string? WebClientMethod(string url, string dataToSend, HTTPMethod method, int timeoutInSec = 5, string contentType = Json) =>
        Util.Text(new QNWebClient(timeoutInSec).Send(Request(url, dataToSend, method, contentType)).Body);

    /// <summary>Whether a status is "ok", which servers send on success. Ignores case.</summary>
    public static bool IsOk(object? status) => status is string text && text.Equals("ok", StringComparison.OrdinalIgnoreCase);

    /// <summary>Null if it is no valid address: then the request fails.</summary>
    internal static Uri? Address(string? url) => Uri.TryCreate(LocalServices.Resolve(url ?? ""), UriKind.Absolute, out Uri? address) ? address : null;

    /// <summary>An operation of a server; null, which no request can reach, when the server has no address.</summary>
    internal static string? Address(string? service, string operation) => string.IsNullOrEmpty(service) ? null : service + operation;

    /// <summary>With the time-out for whole files and pictures.</summary>
    internal static Task<WebReply> Get(string? url) => Web.Send(new(HttpMethod.Get, Address(url)), DownloadSeconds);
    internal static Task<WebReply> Head(string? url) => Web.Send(new(HttpMethod.Head, Address(url)));

    /// <summary>Calls back with the content and its tag, both null after a failure.</summary>
    static IEnumerable<Wait> Download(string? url, Action<byte[]?, string?> done, string logPrefix)
    {
        Task<WebReply> reply = Get(url);
        yield return Wait.For(reply);
        Debug.Log($"{logPrefix}{WithoutQuery(url)}: {reply.Result.Error}");
        done(reply.Result.Body, reply.Result.Body == null ? null : GetServerETag(reply.Result));
    }

    static HttpRequestMessage Request(string url, string? data, HTTPMethod method, string contentType)
    {
        if (method == HTTPMethod.GET)
            return new(HttpMethod.Get, Address(url + data));

        ByteArrayContent body = new(Encoding.UTF8.GetBytes(data ?? ""));
        body.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new(HttpMethod.Post, Address(url)) { Content = body };
    }

    /// <summary>The address without its query, for the log: a query can name the player.</summary>
    static string WithoutQuery(string? url) => (url ?? "").Split('?')[0];
}

/// <summary>The result of a request, apart from its bytes.</summary>
/// <param name="headers">Null if no request was sent.</param>
/// <param name="statusCode">0 if there was no answer.</param>
public sealed class ResponseHeader(IReadOnlyDictionary<string, string>? headers = null, long statusCode = 0)
{
    internal ResponseHeader(WebReply reply) : this(reply.Headers, reply.Status) =>
        ConnectionResult = reply.Error == null ? "Success" : reply.Status == 0 ? "ConnectionError" : "ProtocolError";

    public IReadOnlyDictionary<string, string>? Headers => headers;
    public long StatusCode => statusCode;
    public bool IsSuccess => statusCode == 200;
    public double ElaspedTimeInSec { get; set; }

    /// <summary>The error message. Only some requests set it; after the others, callers check the bytes.</summary>
    public string? Error { get; set; }
    public string? ConnectionResult { get; set; }
    public bool IsError => !string.IsNullOrEmpty(Error);

    /// <summary>The server's date as it was sent, or an empty text.</summary>
    public string Date => headers?.FirstOrDefault(header => header.Key.Equals("date", StringComparison.OrdinalIgnoreCase)).Value ?? "";

    public override string ToString() => QNJsonHelper.Serialize(this) ?? "";
}
