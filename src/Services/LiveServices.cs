using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>
/// The live services, small enough to travel with the game: a web server that only this machine can reach. What they answer stands in
/// plain files in content/services. They begin with the game, on a port that is free, and end with it.
/// </summary>
public sealed class LiveServices : IDisposable
{
    const int Refused = 400;

    readonly HttpListener _listener;
    readonly Dictionary<string, Func<Question, Answer>> _services;
    readonly ConcurrentDictionary<string, string> _variables = [];
    volatile bool _isOver;      // before the listener says so: it first hangs up on everybody

    /// <param name="locale">The player's language and country, "de-AT".</param>
    public LiveServices(ContentFolder content, TimeProvider time, string locale)
    {
        (_listener, Address) = LocalPort.Open();
        Envelope envelope = new(content);
        ServerClock clock = new(time);
        Site site = new(content);
        _services = new(StringComparer.OrdinalIgnoreCase)
        {
            ["variables"] = new GameVariables(content, envelope, clock, Address, _variables).Answer,
            ["files"] = new DataFiles(content, envelope).Answer,
            ["prices"] = new Prices(content, envelope).Answer,
            ["news"] = new News(content, envelope).Answer,
            ["inbox"] = new Inbox(content, envelope, clock).Answer,
            ["pictures"] = new Pictures(content).Answer,
            ["visitors"] = new Visitors(content).Answer,
            ["currencies"] = new Currencies(content).Answer,
            ["country"] = new Country(content, locale).Answer,
            [""] = site.News,
            ["default-forum"] = site.Noticeboard,
            ["zax"] = site.SmallPrint,
            ["date.txt"] = clock.Date,
            ["ServerTime"] = clock.Day,
            ["velmoraapi"] = clock.Timer,
        };
        Task.Run(Serve);
    }

    public Uri Address { get; }

    /// <summary>Null, and a line in the log, on a machine that allows no server: the game goes by what it ships with.</summary>
    public static LiveServices? Start(ContentFolder content, TimeProvider time, string locale)
    {
        try
        {
            return new(content, time, locale);
        }
        catch (Exception e) when (e is HttpListenerException or SocketException or PlatformNotSupportedException)
        {
            Log.Warning($"Live services: none on this machine: {e.Message}");
            return null;
        }
    }

    /// <summary>Sets a variable in place of what its file says, until the services end. Games hear of it when they ask, at their start.</summary>
    public void Set(string variable, string value) => _variables[variable] = value;

    public void Dispose()
    {
        _isOver = true;
        _listener.Close();
    }

    async Task Serve()
    {
        while (_listener.IsListening)
            try
            {
                HttpListenerContext call = await _listener.GetContextAsync().ConfigureAwait(false);
                _ = Task.Run(() => Serve(call));
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                // closed while it waited, or somebody hung up
            }
    }

    async Task Serve(HttpListenerContext call)
    {
        try
        {
            if (await Question.Read(call.Request, Address.AbsolutePath).ConfigureAwait(false) is not { } question)
            {
                call.Response.StatusCode = Refused;
                call.Response.Abort();
                return;
            }
            Answer answer = _services.TryGetValue(question.Service, out var service) ? service(question) : Answer.None;
            answer.Send(call);
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException || _isOver)
        {
            // whoever asked is gone, or the services end
        }
        catch (Exception e)
        {
            Log.Error($"Live services: {call.Request.Url?.AbsolutePath[Address.AbsolutePath.Length..]}: {e.Message}");
            Answer.Failure.Send(call);
        }
    }
}
