namespace Clankdown.Engine;

/// <summary>What a coroutine waits for: the next step at the earliest.</summary>
public readonly struct Wait
{
    readonly Clock? _clock;
    readonly double _from;
    readonly float _seconds;
    readonly Task? _task;
    readonly Routine? _routine;

    internal Wait(Clock clock, float seconds) => (_clock, _from, _seconds) = (clock, clock.Now, seconds);

    Wait(Task? task, Routine? routine) => (_task, _routine) = (task, routine);

    /// <summary>The next step.</summary>
    public static Wait Step => default;

    public static Wait Seconds(float game) => new(Clock.Game, game);

    public static Wait RealSeconds(float real) => new(Clock.Real, real);

    /// <summary>The end of a task, even if it fails or is cancelled.</summary>
    public static Wait For(Task task) => new(task, null);

    /// <summary>The end of another coroutine.</summary>
    public static Wait For(Routine routine) => new(null, routine);

    internal bool IsOver =>
        (_clock == null || _clock.Since(_from) >= _seconds) && _task is not { IsCompleted: false } && _routine is not { Done: false };
}
