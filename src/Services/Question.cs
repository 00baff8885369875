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
        using StreamReader body = new(request.InputStream, Encoding.UTF8);
        Body = body.ReadToEnd();
    }

    public string Service { get; }
    public string Path { get; }
    public string Body { get; }

    /// <summary>What a browser's owner reads, best first: "de", "en".</summary>
    public IReadOnlyList<string> Languages { get; }
}
