using System.Net;
using System.Text;

namespace Clankdown.Services;

/// <summary>What somebody wants to know: "SERVICE/rest of the path", and the text sent along.</summary>
sealed class Question
{
    public Question(HttpListenerRequest request)
    {
        string[] path = Uri.UnescapeDataString(request.Url!.AbsolutePath).TrimStart('/').Split('/', 2);
        (Service, Path) = (path[0], path.Length > 1 ? path[1] : "");
        Languages = [.. (request.UserLanguages ?? []).Select(language => language.Split('-', ';')[0].Trim())];
        using MemoryStream body = new();
        request.InputStream.CopyTo(body);
        if (body.Length < request.ContentLength64)
            throw new IOException("Whoever asked has left in the middle of the question.");
        Body = Encoding.UTF8.GetString(body.GetBuffer(), 0, (int)body.Length);
    }

    public string Service { get; }
    public string Path { get; }
    public string Body { get; }

    /// <summary>What a browser's owner reads, best first: "de", "en".</summary>
    public IReadOnlyList<string> Languages { get; }
}
