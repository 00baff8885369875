using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>A period of the services' clock. Times are Unix milliseconds; -1: unknown.</summary>
public sealed class TimerData
{
    const long Earliest = -62_135_596_800_000;          // the year 1, the earliest that DateTime can hold
    const long Absent = -1;

    public long timerId = Absent, timeRemaining = Absent, interval = Absent, startDateTime = Absent, endDateTime = Absent, currentDateTime = Absent;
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
        if (values.Keys.Any(key => TryRead(key, out long told) && told is < Earliest or > Online.Timer.Latest))
            return false;

        Take("timeId", ref timerId);
        Take("timeRemaining", ref timeRemaining);
        Take("interval", ref interval);
        Take("startDateTime", ref startDateTime);
        Take("endDateTime", ref endDateTime);
        Take("currentDateTime", ref currentDateTime);
        if (values.ContainsKey("timezone"))
            timezone = values.TextOf("timezone");
        return true;

        void Take(string key, ref long value)
        {
            if (TryRead(key, out long told))
                value = told;
        }

        bool TryRead(string key, out long told) => long.TryParse(values.TextOf(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out told);
    }

    public override string ToString() =>
        $"timerId {timerId} timeRemaining {timeRemaining} interval {interval} "
        + $"startDateTime {StartDateTimeString} endDateTime {EndDateTimeString} currentDateTime {CurrentDateTimeString} timezone {timezone}";

    static string Date(long value) => value == Absent ? ""
        : FromUnixTime(value).ToString("d", CultureInfo.InvariantCulture) + " " + FromUnixTime(value).ToString("T", CultureInfo.InvariantCulture);
}
