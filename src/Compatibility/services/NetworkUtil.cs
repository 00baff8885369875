using System.Net.Http.Headers;
using System.Text;

namespace Clankdown.Compatibility;

/// <summary>
/// HTTP requests to the live services. Each calls back exactly once, in a step of the game: with the answer, or after an error or a time-out.
/// </summary>
public static partial class NetworkUtil
{
    internal const string Json = "application/json";
    internal const int UsualSeconds = 10;

    /// <summary>Sends a text. POST sends it as the body; GET appends it to the address as it is.</summary>
    public static IEnumerable<Wait> WebRequest(string? url, string? dataToSend, int timeoutInSec, Action<byte[]?, ResponseHeader>? callback,
        HTTPMethod method, string logPrefix, string contentType = Json)
    {
        Debug.Log($"{logPrefix}Url: {WithoutQuery(url)}, dataToSend: {(method == HTTPMethod.POST ? dataToSend : "")}");
        return WebRequest(url, dataToSend, timeoutInSec, (bytes, header) =>
        {
            if (header.IsError)
                Debug.Log($"{logPrefix}{header.Error}");
            Debug.Log($"{logPrefix}Time Consumed In Network Call (Seconds): {header.ElaspedTimeInSec}");
            header.Error = header.ConnectionResult = null;      // callers of this overload only check the bytes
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

    internal static HttpRequestMessage Request(string url, string? data, HTTPMethod method, string contentType)
    {
        if (method == HTTPMethod.GET)
            return new(HttpMethod.Get, Address(url + data));

        ByteArrayContent body = new(Encoding.UTF8.GetBytes(data ?? ""));
        body.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new(HttpMethod.Post, Address(url)) { Content = body };
    }

    /// <summary>Null if it is no valid address: then the request fails.</summary>
    internal static Uri? Address(string? url) => Uri.TryCreate(LocalServices.Resolve(url ?? ""), UriKind.Absolute, out Uri? address) ? address : null;

    /// <summary>Whether a status is "ok", which the services send on success. Ignores case.</summary>
    public static bool IsOk(object? status) => status is string text && text.Equals("ok", StringComparison.OrdinalIgnoreCase);

    /// <summary>The address without its query, for the log: a query can name the player.</summary>
    internal static string WithoutQuery(string? url) => (url ?? "").Split('?')[0];
}
