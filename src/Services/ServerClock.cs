using System.Globalization;

namespace Clankdown.Services;

/// <summary>The services' own time: the machine's date at their start plus the time since then. Changing the machine's date does not move it.</summary>
sealed class ServerClock(TimeProvider time)
{
    readonly DateTimeOffset _start = time.GetUtcNow();
    readonly long _since = time.GetTimestamp();

    public DateTimeOffset Now => _start + time.GetElapsedTime(_since);

    /// <summary>The date is in the reply's header.</summary>
    public Answer Date(Question question) =>
        new("") { Headers = { ["Date"] = Now.ToString("R", CultureInfo.InvariantCulture) } };

    /// <summary>"2026-1-31".</summary>
    public Answer Day(Question question) => new(Now.ToString("yyyy-M-d", CultureInfo.InvariantCulture));

    /// <summary>The current period of the exhibition: the number of the day.</summary>
    public Answer Timer(Question question)
    {
        DateTimeOffset now = Now, start = new(now.UtcDateTime.Date, TimeSpan.Zero), end = start.AddDays(1);
        return Json.Answer(new
        {
            status = "ok",
            timerData = new
            {
                timeId = start.ToUnixTimeSeconds() / (24 * 60 * 60),
                timeRemaining = (long)(end - now).TotalMilliseconds,
                interval = (long)(end - start).TotalMilliseconds,
                startDateTime = start.ToUnixTimeMilliseconds(),
                endDateTime = end.ToUnixTimeMilliseconds(),
                currentDateTime = now.ToUnixTimeMilliseconds(),
                timezone = "UTC",
            },
        });
    }
}
