using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>
/// The live services, the game's backend: a small web server that runs inside the game, on a free port. Its replies come from plain files in
/// content/services. Only this machine can reach it, so it needs no rate limiting. The address contains a secret path, so that web pages
/// in a browser and other users of the machine do not find it.
/// </summary>
public sealed class LiveServices : IDisposable
{
    const int SecretBytes = 16;
    const int MostSilent = 32;          // connections without a request yet; each takes a file handle, which the game needs for its saves

    static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(0.1);

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Dictionary<string, Func<Question, Answer>> _services;
    readonly ConcurrentDictionary<string, string> _variables = [];
    readonly List<TcpClient> _silent = [];          // connections without a request yet, the oldest first
    volatile bool _isOver;

    /// <param name="locale">The player's language and country, "de-AT".</param>
    public LiveServices(ContentFolder content, TimeProvider time, string locale)
    {
        _listener.Start();
        Address = new($"http://{_listener.LocalEndpoint}/{Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes))}/");
        Envelope envelope = new(content);
        ServerClock clock = new(time);
        Site site = new(content);
        _services = new(StringComparer.OrdinalIgnoreCase)
        {
            ["variables"] = new GameVariables(content, envelope, clock, Address, _variables).Answer,
            ["files"] = new DataFiles(content, envelope).Answer,
            ["prices"] = new Prices(content, envelope).Answer,
            ["news"] = new NewsService(content, envelope).Answer,
            ["inbox"] = new InboxService(content, envelope, clock).Answer,
            ["pictures"] = new PictureService(content).Answer,
            ["visitors"] = new Visitors(content).Answer,
            ["currencies"] = new Currencies(content).Answer,
            ["country"] = new Country(content, locale).Answer,
            [""] = site.News,
            ["default-forum"] = site.Noticeboard,
            ["games"] = site.OtherGames,
            ["zax"] = site.SmallPrint,
            ["date.txt"] = clock.Date,
            ["ServerTime"] = clock.Day,
            ["velmoraapi"] = clock.Timer,
        };
        Task.Run(Serve);
    }

    public Uri Address { get; }

    /// <summary>Whether there is a service of this name.</summary>
    public bool Has(string service) => _services.ContainsKey(service);

    /// <summary>Null if the machine allows no server or the key file is damaged, which is logged. Then the game uses the data that ships with it.</summary>
    public static LiveServices? Start(ContentFolder content, TimeProvider time, string locale)
    {
        try
        {
            return new(content, time, locale);
        }
        catch (SocketException e)
        {
            Log.Warning($"Live services: none on this machine: {e.Message}");
            return null;
        }
        catch (RecipeError mistake)
        {
            Log.Error($"Live services: none: {mistake.Message}");
            return null;
        }
    }

    /// <summary>Overrides a variable of the file until the services end. A game reads it at its start.</summary>
    public void Set(string variable, string value) => _variables[variable] = value;

    public void Dispose()
    {
        _isOver = true;
        _listener.Dispose();
    }

    async Task Serve()
    {
        while (!_isOver)
            try
            {
                TcpClient caller = await _listener.AcceptTcpClientAsync().ConfigureAwait(false);
                _ = Task.Run(() => Serve(caller));
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                await Task.Delay(PauseAfterFailure).ConfigureAwait(false);         // the listener was closed, or there are too many open files
            }
    }

    async Task Serve(TcpClient caller)
    {
        using (caller)
            try
            {
                LetIn(caller);
                NetworkStream line = caller.GetStream();
                Question? question = await Question.Read(line, Address).ConfigureAwait(false);
                lock (_silent)
                    _silent.Remove(caller);
                Answer answer = question == null ? Answer.Refusal : Find(question);
                await answer.Send(line, withBody: question is not { IsHead: true }).ConfigureAwait(false);
            }
            catch (Exception e) when (e is IOException or InvalidOperationException)
            {
                // the caller has hung up, or LetIn has closed the connection
            }
    }

    /// <summary>Closes the oldest connection without a request if there are too many, so that other programs cannot block the game.</summary>
    void LetIn(TcpClient caller)
    {
        lock (_silent)
        {
            _silent.Add(caller);
            if (_silent.Count <= MostSilent)
                return;

            _silent[0].Dispose();
            _silent.RemoveAt(0);
        }
    }

    Answer Find(Question question)
    {
        if (question.Service == null || !_services.TryGetValue(question.Service, out var service))
            return Answer.None;

        try
        {
            return service(question);
        }
        catch (Exception e)
        {
            if (!_isOver)                               // at the end, the content folder may be gone already
                Log.Error($"Live services: {question.Service}/{question.Path}: {e.Message}");
            return Answer.Failure;
        }
    }
}
