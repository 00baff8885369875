using System.Net;
using System.Text;

namespace Clankdown.Services;

/// <summary>What somebody wants to know: "SERVICE/rest of the path", and the text sent along.</summary>
sealed class Question
{
    const int MostBytes = 1 << 18;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    Question(HttpListenerRequest request, string path, string body)
    {
        string[] parts = Uri.UnescapeDataString(path).Split('/', 2);
        (Service, Path) = (parts[0], parts.Length > 1 ? parts[1] : "");
        Languages = [.. (request.UserLanguages ?? []).Select(language => language.Split('-', ';')[0].Trim())];
        Body = body;
    }

    public string Service { get; }
    public string Path { get; }
    public string Body { get; }

    /// <summary>What a browser's owner reads, best first: "de", "en".</summary>
    public IReadOnlyList<string> Languages { get; }

    /// <summary>Null for one that comes from a page in a browser, is too long, takes too long or stops halfway.</summary>
    /// <param name="root">The path below which the services lie.</param>
    public static async Task<Question?> Read(HttpListenerRequest request, string root)
    {
        if (request.Headers["Origin"] != null || request.ContentLength64 > MostBytes)
            return null;
        byte[] body = request.HasEntityBody ? new byte[MostBytes + 1] : [];
        try
        {
            int length = await request.InputStream.ReadAtLeastAsync(body, body.Length,
                throwOnEndOfStream: false).AsTask().WaitAsync(Patience).ConfigureAwait(false);
            bool isWhole = length <= MostBytes && length >= request.ContentLength64;
            return isWhole ? new(request, request.Url!.AbsolutePath[root.Length..], Encoding.UTF8.GetString(body, 0, length)) : null;
        }
        catch (TimeoutException)
        {
            return null;
        }
    }
}
