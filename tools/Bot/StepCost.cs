using System.Diagnostics;

namespace Clankdown.Bot;

/// <summary>
/// Profiling: the time and memory that a step of the game takes. A fight with the same seed is always the same, so play it several times and take the
/// minimum of each step: that leaves out other programs, and what happens only once in a process.
/// </summary>
public readonly record struct StepCost(double Milliseconds, long Bytes)
{
    public static StepCost Of(App app, Hands hands)
    {
        long bytes = GC.GetAllocatedBytesForCurrentThread(), began = Stopwatch.GetTimestamp();
        app.Step(hands);
        double time = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        return new(time, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    public StepCost Least(StepCost other) => new(Math.Min(Milliseconds, other.Milliseconds), Math.Min(Bytes, other.Bytes));
}
