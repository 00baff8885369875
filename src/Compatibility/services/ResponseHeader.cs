namespace Clankdown.Compatibility;

/// <summary>The result of a request, apart from its bytes.</summary>
public sealed class ResponseHeader
{
    public ResponseHeader() { }

    public ResponseHeader(IReadOnlyDictionary<string, string>? headers, long statusCode) => (Headers, StatusCode) = (headers, statusCode);

    internal ResponseHeader(WebReply reply) : this(reply.Headers, reply.Status) => ConnectionResult = Outcome(reply);

    /// <summary>Null if no request was sent.</summary>
    public IReadOnlyDictionary<string, string>? Headers { get; }

    /// <summary>0 if there was no answer.</summary>
    public long StatusCode { get; }

    public double ElaspedTimeInSec { get; set; }

    /// <summary>The error message. Only some requests set it; after the others, callers check the bytes.</summary>
    public string? Error { get; set; }

    public string? ConnectionResult { get; set; }

    public bool IsError => !string.IsNullOrEmpty(Error);

    /// <summary>The server's date as it was sent, or an empty text.</summary>
    public string Date => Of("DATE") ?? Of("date") ?? Of("Date") ?? "";

    public override string ToString() => QNJsonHelper.Serialize(this) ?? "";

    string? Of(string name) => Headers?.GetValueOrDefault(name);

    static string Outcome(WebReply reply) => reply.Error == null ? "Success" : reply.Status == 0 ? "ConnectionError" : "ProtocolError";
}
