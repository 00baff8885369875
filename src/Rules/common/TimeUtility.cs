using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Compares dates in texts with the game's.</summary>
public static class TimeUtility
{
    /// <summary>Time until a date; negative if it has passed.</summary>
    public static TimeSpan GetRemainingTime(string date) => Read(date) - GameDate.Now;

    public static bool IsItPast(string date) => GetRemainingTime(date) < TimeSpan.Zero;

    internal static DateTime Read(string date) => DateTime.TryParse(date, CultureInfo.InvariantCulture, out DateTime value) ? value : DateTime.MaxValue;
}
