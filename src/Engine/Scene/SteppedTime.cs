namespace Clankdown.Engine;

/// <summary>Dates that move with the steps, from the same noon in every game.</summary>
sealed class SteppedTime(Clock real) : TimeProvider
{
    static readonly DateTimeOffset Start = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Start.AddSeconds(real.Now);

    public override long GetTimestamp() => (long)(real.Now * TimestampFrequency);
}
