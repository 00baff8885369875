using System.Globalization;
using System.Text;

namespace Clankdown.Compatibility;

/// <summary>
/// The services' clock: the current period (one exhibition each), how much of it is left, and the date for challenges.
/// It asks the services once, then runs by itself, and asks again when the period ends.
/// </summary>
public sealed partial class ServerTimer : Component
{
    const string Key = "ST_TimerId";
    const int SecondsToAnswer = 10;
    const float Soon = 0.5f, FirstRetry = 1.5f, LastRetry = 2.5f;
    const double Refresh = 0.5;

    /// <summary>Milliseconds by which the period ends later here than at the services, so that the next one has begun when the game asks.</summary>
    const int latency = 5000;

    const long None = -1;
    const string NoSense = "Error From Server";

    public TimerData currentTimer = new();

    /// <summary>Whether the last request failed.</summary>
    public bool bError;

    public TimerData CurrentTimer => currentTimer;
    public bool IsErrorOccured => bError;

    bool _isBusy, _isOver;
    double _answeredAt, _steppedAt, _writtenAt;

    public static ServerTimer Instance => One<ServerTimer>(nameof(ServerTimer), survives: true);

    /// <summary>-1: unknown. It is saved, so that the next launch can tell whether the period has ended meanwhile.</summary>
    public long CurrentTimerId { get; private set; } = None;

    /// <summary>Milliseconds.</summary>
    public double TimeRemaining { get; private set; } = None;

    public string TimeReminingStr { get; private set; } = "";

    /// <summary>The server's date. Before the first answer it is the earliest possible one, so that nothing has begun yet.</summary>
    public DateTime CurrentDateTime => currentTimer.currentDateTime == None ? DateTime.MinValue : currentTimer.dCurrentDateTime.AddSeconds(Now - _answeredAt);

    /// <summary>Seconds of a clock that also runs while the machine sleeps.</summary>
    static double Now => Clock.Wall.GetElapsedTime(0).TotalSeconds;

    public static void Init() => _ = Instance;

    /// <summary>Asks the services, one request at a time.</summary>
    public void GetCurrentTimerDetails()
    {
        if (_isBusy)
            return;

        _isBusy = true;
        if (!_isOver)
            OnTimeRemainingCheckEvent?.Invoke(CurrentTimerId);
        Run(NetworkUtil.WebRequest($"{ProjectManager.GetInstance()?.serverTimerUrl}",
            $"?gameId={ProjectManager.GetInstance()?.GameId}", SecondsToAnswer, Answer, method: HTTPMethod.GET));
    }

    protected override void OnCreate() => CurrentTimerId = Prefs.GetLong(Key, None);

    protected override void OnLateStep()
    {
        if (CurrentTimerId == None || TimeRemaining <= 0)
            return;

        double now = Now;
        _isOver = false;
        TimeRemaining = Math.Max(0, TimeRemaining - (now - _steppedAt) * 1000);
        _steppedAt = now;
        if (TimeRemaining == 0)
            AskAgain(FirstRetry + App.Current.Random.Unit() * (LastRetry - FirstRetry));
        if (TimeRemaining == 0 || now - _writtenAt > Refresh)
        {
            _writtenAt = now;
            TimeReminingStr = TimeSpan.FromMilliseconds(TimeRemaining).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        }
    }

    void Answer(byte[]? bytes, ResponseHeader header)
    {
        _isBusy = false;
        string text = bytes == null ? "" : Encoding.UTF8.GetString(bytes).Replace("[", "").Replace("]", "").Trim();
        Dictionary<string, object?>? reply = JsonValues.Decode(text);
        string? status = reply?.GetValueOrDefault("status")?.ToString();
        if (header.Error is { } error)
            Fail(error);
        else if (status == null)
            Fail(NoSense);
        else if (status == "ok")
            OnGetCurrentTimer(text);
        else if (status == "error" && reply?.PartOf("error") is { } told)
            Fail(told.TextOf("message") is { Length: > 0 } message ? message : NoSense);
    }

    void OnGetCurrentTimer(string text)
    {
        if (!currentTimer.ParseData(text))
        {
            Fail(NoSense);
            return;
        }
        _isOver = bError = false;
        long before = CurrentTimerId;
        CurrentTimerId = currentTimer.timerId;
        TimeRemaining = currentTimer.timeRemaining + latency;
        _answeredAt = _steppedAt = Now;
        Prefs.Set(Key, CurrentTimerId);
        if (before == None || before == CurrentTimerId)
            OnTimerUpdateEvent?.Invoke(currentTimer);
        else
            OnTimerExpiredEvent?.Invoke(before, currentTimer);
        if (CurrentTimerId != None && TimeRemaining <= 0)
            AskAgain(Soon);
    }

    /// <summary>Reports an error; the known period goes on.</summary>
    void Fail(string error)
    {
        _isOver = false;
        bError = true;
        OnTimerErrorEvent?.Invoke(currentTimer.timerId, error);
    }

    void AskAgain(float delay)
    {
        _isOver = true;
        OnTimeRemainingCheckEvent?.Invoke(CurrentTimerId);
        Run(AskLater(delay));
    }

    IEnumerable<Wait> AskLater(float delay)
    {
        yield return Wait.RealSeconds(delay);
        GetCurrentTimerDetails();
    }
}
