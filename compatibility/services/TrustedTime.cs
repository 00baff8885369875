using System.Buffers.Binary;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>
/// A clock that is set by a server and then runs by itself, against clock tampering: changing the machine's date does not move it.
/// Before it is set, it shows the machine's time.
/// </summary>
public class Timer
{
    const long Tolerance = 10000;

    /// <summary>The year 9000: anything later is an error of the server.</summary>
    internal const long Latest = 221_845_392_000_000;

    long? _since;
    long _initialServerTime;

    /// <summary>The time in Unix milliseconds, like all times here.</summary>
    public long CurrentMilliSeconds => _since is { } start
        ? _initialServerTime + (long)Clock.Wall.GetElapsedTime(start).TotalMilliseconds : Util.GetUnixMilliSeconds();
    public long CurrentTimeInSeconds => CurrentMilliSeconds / 1000;
    public long CurrentRealTimeInMillis => QNInternet.CurrentRealTimeMillis;
    public DateTime CurrentDateTime => DateTime.UnixEpoch.AddMilliseconds(CurrentMilliSeconds);
    public bool IsInitialized => _since != null;

    /// <summary>Whether the time was ever set, even if the timer is stopped now.</summary>
    public bool IsTimerReady => _initialServerTime > 0;

    public void StartStopwatch(long serverTime) => (_initialServerTime, _since) = (serverTime, Clock.Wall.GetTimestamp());
    public void StopStopwatch() => _since = null;

    /// <summary>Whether the clock is wrong. Small differences come from the network's latency and are ignored.</summary>
    public bool ShouldUpdate(long serverTime) => !IsInitialized || serverTime >= 1 && Math.Abs(serverTime - CurrentMilliSeconds) > Tolerance;

    public void SetServerTimeInMillis(long time, bool shouldForceUpdate = false)
    {
        if (time <= Latest && (shouldForceUpdate || ShouldUpdate(time)))
            StartStopwatch(time);
    }

    public void SetServerTimeFromServerResponse(ResponseHeader? header)
    {
        if (Util.GetMillisFromServerTime(header?.Date) is > 0 and var time)
            StartStopwatch(time);
    }

    /// <summary>Asks the time servers, with retries, and calls back once: with the time, or with 0.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec)
    {
        QNEngineManager.StartRoutine(Ask());

        IEnumerable<Wait> Ask()
        {
            long time = -1;
            for (; retryCount > 0 && time <= 0; retryCount--)
            {
                time = -1;
                double start = Clock.Real.Now;
                QNInternet.GetCurrentTimeMillisFromServer(answer => time = answer);
                while (time < 0 && Clock.Real.Since(start) < timeoutInSec)
                    yield return Wait.Step;
            }
            if (time > 0)
                SetServerTimeInMillis(time);
            callback?.Invoke(Math.Max(0, time));
        }
    }
}

/// <summary>A trusted clock for scripts. It stops while the player is away, and then asks the server for the time again.</summary>
public sealed class QNTimer : Timer
{
    Action<long>? callbackForRefreshCurrentTimeRequest;

    /// <summary>Asks for the time when it is first used.</summary>
    public static QNTimer Instance => Attached.Value<QNTimer?>() ??= Start();

    /// <summary>Called for each pause and its end, with the time at that moment.</summary>
    public static ref Action<bool, long>? OnTimerPause => ref Attached.Value<Action<bool, long>?>();

    public void Initialize()
    {
        if (!IsInitialized)
            RefreshCurrentTimeFromServer();
    }

    /// <summary>Asks the server for the time. Callers during a request share its answer.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback = null)
    {
        bool isAwaited = callbackForRefreshCurrentTimeRequest != null;
        callbackForRefreshCurrentTimeRequest += callback ?? (_ => { });
        if (!isAwaited)
            this.RefreshCurrentTimeFromServer(Take, retryCount: 3, timeoutInSec: 5);
    }

    static QNTimer Start()
    {
        QNTimer timer = new();
        PluginsManager.OnApplicationPaused = timer.OnApplicationPaused + PluginsManager.OnApplicationPaused;       // first, because the others ask it for the time
        timer.Initialize();
        return timer;
    }

    void Take(long time)
    {
        if (time > 0)
            SetServerTimeInMillis(time, shouldForceUpdate: true);
        foreach (Action<long> callback in Delegate.EnumerateInvocationList(callbackForRefreshCurrentTimeRequest))
            App.Post(() => callback(time));
        callbackForRefreshCurrentTimeRequest = null;
    }

    void OnApplicationPaused(bool paused)
    {
        OnTimerPause?.Invoke(paused, CurrentMilliSeconds);
        if (paused)
            this.StopStopwatch();
        else
            RefreshCurrentTimeFromServer();
    }
}

/// <summary>A clock that a web server's reply sets once.</summary>
public static class QNDateTimeUtility
{
    static Timer ServerClock => App.State<Timer>();

    public static void Initialize() => QNEngineManager.StartRoutine(NetworkUtil.HeadRequest(
        QNInternetConfigData.GetDefaultData().GetFirstServer, headers => ServerClock.SetServerTimeFromServerResponse(new(headers, 0))));
    public static DateTime GetCurrentUTCTime() => ServerClock.CurrentDateTime;
    public static DateTime GetCurrentLocalTime() => TimeZoneInfo.ConvertTimeFromUtc(ServerClock.CurrentDateTime, Clock.Wall.LocalTimeZone);
}

/// <summary>Asks for the time: the date in a web server's reply, or the clock of an NTP server.</summary>
public static class TimeServers
{
    const int NotFound = 404, Fine = 200;
    const int NtpPort = 123, NtpSeconds = 5, NtpLength = 48;
    const byte NtpQuestion = 0x1B;              // version 3, from a client
    const int NtpServer = 4;                    // the mode of an answer
    const long From1900To1970 = 2208988800000;

    /// <summary>Goes through the list until one answers. Calls back once, with the time or 0 and the last status.</summary>
    public static IEnumerable<Wait> GetCurrentMillis(QNInternetConfigData config, Action<long, int> callback)
    {
        (long Time, int Status) last = (0, NotFound);
        foreach (string server in config.timeServersList.Where(server => server != ""))
        {
            Task<(long, int)> answer = server.StartsWith("http", StringComparison.Ordinal)
                ? GetMillisFromHTTPServer(server, config.timeoutInMillis) : GetMillisFromNTPServer(server);
            yield return Wait.For(App.Expect(answer));
            last = answer.Result;
            if (last.Time > 0)
                break;
            yield return Wait.RealSeconds(1);
        }
        callback(last.Time, last.Status);
    }

    static async Task<(long, int)> GetMillisFromHTTPServer(string server, int timeoutInMillis)
    {
        HttpRequestMessage request = new(HttpMethod.Head, NetworkUtil.Address(server));
        request.Headers.CacheControl = new CacheControlHeaderValue { NoCache = true, NoStore = true };
        WebReply reply = await Web.Send(request, (timeoutInMillis + 999) / 1000).ConfigureAwait(false);
        return reply.Status is 0 or >= 400 ? (0, NotFound) : (Util.GetMillisFromServerTime(new ResponseHeader(reply).Date), reply.Status);
    }

    /// <summary>Asks one server for the time; answers of others are ignored.</summary>
    public static async Task<(long Time, int Status)> GetMillisFromNTPServer(string server, int port = NtpPort)
    {
        try
        {
            using CancellationTokenSource timeOut = new(TimeSpan.FromSeconds(NtpSeconds));
            using UdpClient socket = new(server, port);
            byte[] question = new byte[NtpLength];
            question[0] = NtpQuestion;
            await socket.SendAsync(question, timeOut.Token).ConfigureAwait(false);
            long time = GetTimeFromNTPServerResponse((await socket.ReceiveAsync(timeOut.Token).ConfigureAwait(false)).Buffer);
            return time > 0 ? (time, Fine) : (0, NotFound);
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException)
        {
            Debug.Log($"{server}: {e.Message}");
            return (0, NotFound);
        }
    }

    /// <summary>Unix milliseconds; 0 for an invalid answer.</summary>
    static long GetTimeFromNTPServerResponse(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < NtpLength || (answer[0] & 7) != NtpServer || answer[1] == 0)
            return 0;

        long seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[40..]), fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[44..]);
        return seconds * 1000 + (fraction * 1000 >> 32) - From1900To1970;
    }
}

/// <summary>Tells scripts when the player leaves the game or returns. It watches as soon as somebody listens.</summary>
public sealed class PauseWatch : Component
{
    internal static ref T Heard<T>([CallerMemberName] string name = "")
    {
        One<PauseWatch>(nameof(PauseWatch));
        return ref Attached.Value<T>(name: name);
    }

    protected override void OnPause(bool paused)
    {
        QNEngineMainThreadHelper.OnApplicationPauseStart?.Invoke(typeof(PluginsManager).FullName!);
        PluginsManager.OnApplicationFocused?.Invoke(!paused);
        PluginsManager.OnApplicationPaused?.Invoke(paused);
        QNEngineMainThreadHelper.OnApplicationPaused?.Invoke(paused);
        QNEngineMainThreadHelper.OnApplicationPauseEnd?.Invoke(typeof(PluginsManager).FullName!);
    }

    /// <summary>The game ends.</summary>
    protected override void OnDestroy() => Attached.Value<Action<bool>?>(name: "OnApplicationPaused")?.Invoke(true);
}

/// <summary>A dispatcher: runs actions on the game's main thread. All of them run, in the order they were queued, even if one fails.</summary>
public static class QNEngineMainThreadHelper
{
    /// <summary>Called with the name of a service before it handles a pause or its end, and once it has handled it.</summary>
    public static ref Action<string>? OnApplicationPauseStart => ref PauseWatch.Heard<Action<string>?>();
    public static ref Action<string>? OnApplicationPauseEnd => ref PauseWatch.Heard<Action<string>?>();
    public static ref Action<bool>? OnApplicationPaused => ref PauseWatch.Heard<Action<bool>?>("OnApplicationPausedLast");

    /// <summary>Can be called from any thread: the action runs in the next step. What it queues itself runs one step later.</summary>
    public static void ExecuteActionOnMainThread(Action action) => App.Post(action);
    public static void ExecuteLogsOnMainThread(Action action, string logMsg) => App.Post(action);
}
