namespace Clankdown.Engine;

/// <summary>A date that advances with the steps, from the same noon in every game.</summary>
sealed class SteppedTime(Clock real) : TimeProvider
{
    static readonly DateTimeOffset Start = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    /// <summary>Rounded, so that a day of steps is never a tick short of a day.</summary>
    public override DateTimeOffset GetUtcNow() => Start.AddTicks((long)Math.Round(real.Now * TimeSpan.TicksPerSecond));

    public override long GetTimestamp() => (long)(real.Now * TimestampFrequency);
}
