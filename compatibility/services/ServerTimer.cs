namespace Clankdown.Compatibility;

/// <summary>
/// The services' clock: the current period (one exhibition each), how much of it is left, and the date for challenges.
/// It asks the services once, then runs by itself, and asks again when the period ends.
/// </summary>
public sealed class ServerTimer : Component
{
    const string Key = "ST_TimerId";
    const long None = -1;

    /// <summary>Milliseconds by which the period ends later here than at the services, so that the next one has begun when the game asks.</summary>
    const int latency = 5000;

    public TimerData currentTimer = new();

    /// <summary>Whether the last request failed.</summary>
    public bool bError;

    bool _isBusy, _isOver;
    double _answeredAt;

    public static ServerTimer Instance => One<ServerTimer>(nameof(ServerTimer));
    public static void Init() => _ = Instance;

    /// <summary>Raised by an answer if it is still the same period, or the first one.</summary>
    public static ref Action<TimerData>? OnTimerUpdateEvent => ref Attached.Value<Action<TimerData>?>();

    /// <summary>Raised when a period has ended, with its number and the new period.</summary>
    public static ref Action<long, TimerData>? OnTimerExpiredEvent => ref Attached.Value<Action<long, TimerData>?>();
    public static ref Action<long, string>? OnTimerErrorEvent => ref Attached.Value<Action<long, string>?>();

    /// <summary>Raised before the timer asks the services.</summary>
    public static ref Action<long>? OnTimeRemainingCheckEvent => ref Attached.Value<Action<long>?>();

    public TimerData CurrentTimer => currentTimer;
    public bool IsErrorOccured => bError;

    /// <summary>-1: unknown. It is saved, so that the next launch can tell whether the period has ended meanwhile.</summary>
    public long CurrentTimerId { get; private set; } = Prefs.GetLong(Key, None);

    /// <summary>Milliseconds.</summary>
    public double TimeRemaining => currentTimer.timeRemaining == None ? None : Math.Max(0, currentTimer.timeRemaining + latency - SinceAnswer.TotalMilliseconds);
    public string TimeReminingStr => TimeSpan.FromMilliseconds(Math.Max(0, TimeRemaining)).ToString(@"hh\:mm\:ss");

    /// <summary>The server's date. Before the first answer it is the earliest possible one, so that nothing has begun yet.</summary>
    public DateTime CurrentDateTime => currentTimer.currentDateTime == None ? DateTime.MinValue : currentTimer.dCurrentDateTime + SinceAnswer;

    /// <summary>By a clock that also runs while the machine sleeps.</summary>
    TimeSpan SinceAnswer => TimeSpan.FromSeconds(Clock.Wall.GetElapsedTime(0).TotalSeconds - _answeredAt);

    /// <summary>Asks the services, one request at a time.</summary>
    public void GetCurrentTimerDetails()
    {
        if (_isBusy)
            return;

        _isBusy = true;
        OnTimeRemainingCheckEvent?.Invoke(CurrentTimerId);
        Run(NetworkUtil.WebRequest($"{ProjectManager.GetInstance()?.serverTimerUrl}", $"?gameId={ProjectManager.GetInstance()?.GameId}", 10, (bytes, header) =>
        {
            _isBusy = false;
            string text = Encoding.UTF8.GetString(bytes ?? []).Trim('[', ']', ' ', '\n');
            var reply = JsonValues.Decode(text);
            string? status = reply?.TextOf("status");
            if (status is not (null or "" or "ok" or "error"))
                return;         // such a reply says nothing

            bError = status != "ok" || !currentTimer.ParseData(text);
            if (bError)
                OnTimerErrorEvent?.Invoke(currentTimer.timerId,
                    header.Error ?? (reply?.PartOf("error")?.TextOf("message") is { Length: > 0 } message ? message : "Error From Server"));
            else
                Take();
        }, method: HTTPMethod.GET));
    }

    /// <summary>When the period is over, the services are asked for the next one, but not by all players at once.</summary>
    protected override void OnLateStep()
    {
        if (_isOver || TimeRemaining != 0)
            return;

        _isOver = true;
        After(1.5f + App.Current.Random.Unit(), GetCurrentTimerDetails);
    }

    void Take()
    {
        long before = CurrentTimerId;
        (CurrentTimerId, _isOver, _answeredAt) = (currentTimer.timerId, false, Clock.Wall.GetElapsedTime(0).TotalSeconds);
        Prefs.Set(Key, CurrentTimerId);
        if (before == None || before == CurrentTimerId)
            OnTimerUpdateEvent?.Invoke(currentTimer);
        else
            OnTimerExpiredEvent?.Invoke(before, currentTimer);
    }
}

/// <summary>A period of the services' clock. Times are Unix milliseconds; -1: unknown.</summary>
public sealed class TimerData
{
    /// <summary>The year 1.</summary>
    const long Earliest = -62_135_596_800_000;

    public long timerId = -1, timeRemaining = -1, interval = -1, startDateTime = -1, endDateTime = -1, currentDateTime = -1;
    public string? timezone;

    public long TimerId => timerId;
    public long TimeRemaining => timeRemaining;
    public long TimeInterval => interval;
    public long StartDateTime => startDateTime;
    public long EndDateTime => endDateTime;
    public long CurrentDateTime => currentDateTime;
    public string StartDateTimeString => Date(startDateTime);
    public string EndDateTimeString => Date(endDateTime);
    public string CurrentDateTimeString => Date(currentDateTime);
    public DateTime dCurrentDateTime => FromUnixTime(currentDateTime);

    public static DateTime FromUnixTime(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>Updates what the reply contains. If one of its times is impossible, nothing changes and it returns false.</summary>
    public bool ParseData(string text)
    {
        if (JsonValues.Decode(text)?.PartOf("timerData") is not { } values)
            return true;
        if (values.Keys.Any(key => Read(key, 0) is < Earliest or > Timer.Latest))
            return false;

        (timerId, timeRemaining, interval) = (Read("timeId", timerId), Read("timeRemaining", timeRemaining), Read("interval", interval));
        (startDateTime, endDateTime, currentDateTime) = (Read("startDateTime", startDateTime), Read("endDateTime", endDateTime), Read("currentDateTime", currentDateTime));
        timezone = values.TextOf("timezone");
        return true;

        long Read(string key, long usual) => Util.ConvertStringToLong(values.TextOf(key), usual);
    }

    public override string ToString() => $"timerId {timerId} timeRemaining {timeRemaining} interval {interval} "
        + $"startDateTime {StartDateTimeString} endDateTime {EndDateTimeString} currentDateTime {CurrentDateTimeString} timezone {timezone}";

    static string Date(long value) => value == -1 ? "" : FromUnixTime(value).ToString("G", CultureInfo.InvariantCulture);
}
