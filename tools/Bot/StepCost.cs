using System.Diagnostics;

namespace Clankdown.Bot;

/// <summary>
/// What a step of the game has cost the computer. With one seed a fight is always the same: play it several times and take the least of each step,
/// then what the computer did beside it, and what happens once in a process, falls away.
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
