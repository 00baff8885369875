using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Clankdown.Tests;

/// <summary>A mock server on a real socket: answers each question exactly as told, right or wrong, and remembers the questions.</summary>
sealed class RawServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly List<string> _questions = [];
    readonly List<TcpClient> _clients = [];

    /// <param name="reply">All that is sent for a question's first line, head included; null never answers.</param>
    public RawServer(Func<string, string?> reply)
    {
        _listener.Start();
        Address = new($"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/");
        Task.Run(() => Serve(reply));
    }

    public Uri Address { get; }

    /// <summary>The first lines: "GET /path HTTP/1.1".</summary>
    public IReadOnlyList<string> Questions
    {
        get
        {
            lock (_questions)
                return [.. _questions];
        }
    }

    public static RawServer That(ServerFailure failure)
    {
        RawServer server = new(_ => failure switch
        {
            ServerFailure.Hangs => null,
            ServerFailure.CutsTheReply => "HTTP/1.1 200 OK\r\nContent-Length: 5000\r\n\r\nVw+ccBSe",
            ServerFailure.SendsRubbish => "\0\u0001 no web server at all \r\r\n\n",
            ServerFailure.SendsAnError => "HTTP/1.1 500 Sorry\r\nContent-Length: 2\r\n\r\nno",
            ServerFailure.AnswersNonsense => Good("bm8gY2lwaGVyIQ"),
            _ => "",
        });
        if (failure == ServerFailure.Refuses)
            server._listener.Stop();
        return server;
    }

    public static string Good(string body, string headers = "") =>
        $"HTTP/1.1 200 OK\r\n{headers}Content-Length: {Encoding.Latin1.GetByteCount(body)}\r\nConnection: close\r\n\r\n{body}";

    public void Dispose()
    {
        _listener.Stop();
        lock (_clients)
            _clients.ForEach(client => client.Dispose());
    }

    async Task Serve(Func<string, string?> reply)
    {
        try
        {
            while (true)
            {
                TcpClient client = await _listener.AcceptTcpClientAsync();
                _ = Task.Run(() => Serve(client, reply));       // a reply that is held back holds up no other
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // the test is over
        }
    }

    async Task Serve(TcpClient client, Func<string, string?> reply)
    {
        lock (_clients)
            _clients.Add(client);
        byte[] heard = new byte[1 << 16];
        int length = await client.GetStream().ReadAtLeastAsync(heard, 1, throwOnEndOfStream: false);
        string question = Encoding.Latin1.GetString(heard, 0, length).Split('\r')[0];
        lock (_questions)
            _questions.Add(question);
        if (reply(question) is not { } answer)
            return;

        await client.GetStream().WriteAsync(Encoding.Latin1.GetBytes(answer));
        client.Client.Shutdown(SocketShutdown.Send);
    }
}
