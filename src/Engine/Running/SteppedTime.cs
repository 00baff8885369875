namespace Clankdown.Engine;

sealed class SteppedTime(Clock real) : TimeProvider
{
    static readonly DateTimeOffset Start = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);
    public override DateTimeOffset GetUtcNow() => Start.AddSeconds(real.Now);
    public override long GetTimestamp() => (long)(real.Now * TimestampFrequency);
}
