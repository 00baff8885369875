using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>
/// The live services, the game's backend, small enough to ship with it: a web server that only this machine can reach, so it needs no
/// rate limiting. Its replies come from plain files in content/services. It starts with the game, on a free port, and ends with it.
/// The address contains a secret path, so that pages in a browser and other users of the machine do not find it.
/// </summary>
public sealed class LiveServices : IDisposable
{
    const int SecretBytes = 16;
    const int MostSilent = 32;          // connections without a request yet: each takes a file handle that the game may need for its saves

    static readonly TimeSpan Breath = TimeSpan.FromSeconds(0.1);

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Dictionary<string, Func<Question, Answer>> _services;
    readonly ConcurrentDictionary<string, string> _variables = [];
    readonly List<TcpClient> _silent = [];          // the oldest first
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

    /// <summary>Whether somebody answers at addresses that begin so.</summary>
    public bool Has(string service) => _services.ContainsKey(service);

    /// <summary>Null, with a line in the log, with a damaged key or on a machine that allows no server: the game then uses what it ships with.</summary>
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

    /// <summary>Overrides a variable of the file until the services end. Games get it when they ask, at their start.</summary>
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
                await Task.Delay(Breath).ConfigureAwait(false);         // closed while it waited, or the machine has no room for more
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
                // the caller is gone, or had to make room
            }
    }

    /// <summary>The game asks at once. A connection that stays silent is closed for the next one: nobody can block the game.</summary>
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
            if (!_isOver)                               // else its content is gone
                Log.Error($"Live services: {question.Service}/{question.Path}: {e.Message}");
            return Answer.Failure;
        }
    }
}
