using System.Text;

namespace Clankdown.Services;

/// <summary>An HTTP request: "SERVICE/rest of the path", and its body.</summary>
sealed class Question
{
    const int MostBytes = 1 << 18, LongestHead = 1 << 14;

    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(5);

    readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase);

    Question(string head, Uri root)
    {
        string[] lines = head.Split("\r\n");
        foreach (string line in lines.Skip(1))
            if (line.Split(':', 2) is [var name, var value])
                _headers[name] = value.Trim();

        string[] first = lines[0].Split(' ', '?');      // GET /path?more HTTP/1.1
        string path = Uri.UnescapeDataString(first.ElementAtOrDefault(1) ?? "");
        IsHead = first[0] == "HEAD";
        if (Header("Host") != root.Authority || !path.StartsWith(root.AbsolutePath, StringComparison.Ordinal))
            return;

        string[] parts = path[root.AbsolutePath.Length..].Split('/', 2);
        Service = parts[0];
        Path = parts.ElementAtOrDefault(1) ?? "";
    }

    /// <summary>Whether only the headers of the reply are wanted.</summary>
    public bool IsHead { get; }

    /// <summary>Null if the secret path is wrong.</summary>
    public string? Service { get; }

    public string Path { get; } = "";
    public string Body { get; private set; } = "";

    /// <summary>The languages that a browser accepts, best first: "de", "en".</summary>
    public IEnumerable<string> Languages =>
        Header("Accept-Language").Split(',').Select(language => language.Split('-', ';')[0].Trim());

    bool IsFromPage => _headers.ContainsKey("Origin");

    /// <summary>The length of the body in bytes; -1 if the header is no number.</summary>
    int Length
    {
        get
        {
            string length = Header("Content-Length");
            if (length == "")
                return 0;

            return int.TryParse(length, out int bytes) ? bytes : -1;
        }
    }

    string Header(string name) => _headers.GetValueOrDefault(name, "");

    /// <summary>Null for a request that comes from a page in a browser, is too long, takes too long or is incomplete.</summary>
    /// <param name="root">The address below which the services lie.</param>
    public static async Task<Question?> Read(Stream caller, Uri root)
    {
        using CancellationTokenSource timeOut = new(Timeout);
        try
        {
            byte[] start = new byte[LongestHead];
            int read = 0, head = -1;                    // head: where the headers end
            while (head < 0)
            {
                int more = await caller.ReadAsync(start.AsMemory(read), timeOut.Token).ConfigureAwait(false);
                if (more == 0)                          // the caller has hung up, or the buffer is full
                    return null;
                read += more;
                head = start.AsSpan(0, read).IndexOf("\r\n\r\n"u8);
            }
            Question question = new(Encoding.Latin1.GetString(start, 0, head), root);
            if (question.IsFromPage || question.Length is < 0 or > MostBytes)
                return null;
            byte[] body = new byte[question.Length];
            ReadOnlyMemory<byte> known = start.AsMemory(head + 4, Math.Min(read - head - 4, body.Length));
            known.CopyTo(body);
            await caller.ReadExactlyAsync(body.AsMemory(known.Length), timeOut.Token).ConfigureAwait(false);
            question.Body = Encoding.UTF8.GetString(body);
            return question;
        }
        catch (Exception e) when (e is OperationCanceledException or IOException)
        {
            return null;
        }
    }
}
