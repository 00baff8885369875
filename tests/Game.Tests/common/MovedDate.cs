namespace Clankdown.Tests;

/// <summary>A clock whose date somebody has moved.</summary>
sealed class MovedDate(TimeProvider machine, TimeSpan by) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;

    public override DateTimeOffset GetUtcNow() => machine.GetUtcNow() + by;

    public override long GetTimestamp() => machine.GetTimestamp();
}
