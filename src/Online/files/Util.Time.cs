
namespace Clankdown.Online;

/// <content>Times as Unix milliseconds.</content>
public static partial class Util
{
    /// <summary>Milliseconds of a date, ignoring its time zone.</summary>
    public static long GetMilliSeconds(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>The player's own clock and time zone.</summary>
    public static long GetLocalMilliSeconds() => GetMilliSeconds(Clock.Wall.GetLocalNow().DateTime);

    /// <summary>The time in UTC.</summary>
    public static long GetUnixMilliSeconds() => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    public static DateTime GetDateFromMillis(double milliseconds) =>
        new DateTime(1970, 1, 1).AddTicks((long)Math.Round(milliseconds, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond);

    public static DateTime GetDateFromMillis(string? milliseconds) => GetDateFromMillis(ConvertStringToDouble(milliseconds, 0));
}
