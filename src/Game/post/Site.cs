using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Clankdown.Game;

/// <summary>
/// The makers' web pages: news, noticeboard and other games, in the player's language. A small web server on this machine hands them to the
/// browser, because many browsers may not read files beside the saves. It starts with the first page that the player opens.
/// </summary>
public sealed class Site : IDisposable
{
    /// <summary>Stands for this server in the addresses below.</summary>
    public const string Root = "http://localhost/", Forum = Root + "forum", Games = Root + "games";

    const string Look = "services/page.html";
    const int LongestQuestion = 1 << 14;

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentDictionary<string, string> _pages = [];

    public Site()
    {
        _listener.Start();
        Task.Run(Serve);
    }

    /// <summary>The real address of one of these pages.</summary>
    public static Uri Open(string address)
    {
        Site site = App.State<Site>();
        string path = "/" + address[Root.Length..];
        site._pages[path] = address switch
        {
            Forum => Page("ui_open_forum", "", "tip_text_{0}"),
            Games => Page("ui_other_games", "ui_game_{0}_name", "ui_game_{0}_end"),
            _ => Page("ui_news", "ui_news_{0}_title", "ui_news_{0}_text"),
        };
        return new($"http://{site._listener.LocalEndpoint}{path}");
    }

    public void Dispose() => _listener.Dispose();

    /// <summary>A page with all texts of these numbered keys.</summary>
    static string Page(string heading, string title, string text)
    {
        StringBuilder notes = new();
        for (int i = 1; Texts.Has(string.Format(text, i)); i++)
            notes.Append($"<article><h2>{Say(string.Format(title, i))}</h2>{Say(string.Format(text, i))}</article>");
        return (ContentFolder.Shipped.Text(Look) ?? "{notes}").Replace("{heading}", Say(heading)).Replace("{notes}", $"{notes}");
    }

    static string Say(string term) => WebUtility.HtmlEncode(Texts.Of(term));

    async Task Serve()
    {
        try
        {
            while (true)
                _ = Answer(await _listener.AcceptTcpClientAsync().ConfigureAwait(false));
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // the game is over
        }
    }

    async Task Answer(TcpClient browser)
    {
        using (browser)
            try
            {
                NetworkStream line = browser.GetStream();
                byte[] question = new byte[LongestQuestion];
                int length = await line.ReadAsync(question).ConfigureAwait(false);
                string path = Encoding.ASCII.GetString(question, 0, length).Split(' ').ElementAtOrDefault(1) ?? "";      // GET /path HTTP/1.1
                bool isKnown = _pages.TryGetValue(path, out string? page);
                byte[] body = Encoding.UTF8.GetBytes(page ?? "");
                string head = $"HTTP/1.1 {(isKnown ? "200 OK" : "404 Not Found")}\r\nContent-Type: text/html; charset=utf-8\r\n"
                    + $"Content-Length: {body.Length}\r\nConnection: close\r\n\r\n";
                await line.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. body]).ConfigureAwait(false);
            }
            catch (IOException)
            {
                // the browser has hung up
            }
    }
}
