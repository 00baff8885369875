namespace Clankdown.Rules;

/// <summary>The date for exhibitions, challenges, parcels and daily rewards. It is UTC, so that a new day begins everywhere at once.</summary>
public static class GameDate
{
    public static DateTime Now => Clock.Wall.GetUtcNow().UtcDateTime;

    public static DateOnly Today => DateOnly.FromDateTime(Now);

    /// <summary>The number of the day, counted from 1970.</summary>
    public static long Day => (long)Math.Floor((Now - DateTime.UnixEpoch).TotalDays);

    public static TimeSpan LeftOfDay => Now.Date.AddDays(1) - Now;
}
