using System.Text;

namespace Clankdown.Services;

/// <summary>A reply with its headers.</summary>
sealed record Answer(byte[] Body, string Status = "200 OK")
{
    public static readonly Answer Refusal = new([], "400 Bad Request");
    public static readonly Answer None = new([], "404 Not Found");
    public static readonly Answer Failure = new([], "500 Internal Server Error");

    public Answer(string text) : this(Encoding.UTF8.GetBytes(text)) { }

    public Dictionary<string, string> Headers { get; init; } = [];

    public async Task Send(Stream caller, bool withBody = true)
    {
        StringBuilder head = new($"HTTP/1.1 {Status}\r\nContent-Length: {Body.Length}\r\nConnection: close\r\n");
        foreach (var (name, value) in Headers)
            head.Append($"{name}: {value}\r\n");
        byte[] start = Encoding.Latin1.GetBytes(head.Append("\r\n").ToString());
        await caller.WriteAsync(withBody ? [.. start, .. Body] : start).ConfigureAwait(false);
    }
}
