namespace Clankdown.Game;

/// <summary>Dates as texts, compared with the server's time.</summary>
public static class TimeUtility
{
    /// <summary>Below zero when the date has passed.</summary>
    public static TimeSpan GetRemainingTime(string date) =>
        DateTime.TryParse(date, Globals.ci, out DateTime then) ? then - Clock.Wall.GetUtcNow().DateTime : TimeSpan.Zero;
}
