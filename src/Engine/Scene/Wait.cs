namespace Clankdown.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal readonly Clock? Clock;
    internal readonly double From;
    internal readonly float Seconds_;
    internal readonly Task? Task;
    internal readonly Routine? Routine;
    internal Wait(Clock clock, float seconds) { Clock = clock; From = clock.Now; Seconds_ = seconds; }
    Wait(Task? task, Routine? routine) { Task = task; Routine = routine; }

    public static Wait Step => default;
    public static Wait Seconds(float game) => new(Clock.Game, game);
    public static Wait RealSeconds(float real) => new(Clock.Real, real);
    public static Wait For(Task task) => new(task, null);
    public static Wait For(Routine routine) => new(null, routine);

    internal bool Over => (Clock == null || Clock.Since(From) >= Seconds_) && Task?.IsCompleted != false && Routine?.Done != false;
}
