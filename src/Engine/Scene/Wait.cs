namespace Clankdown.Engine;

/// <summary>What a coroutine waits for: the next step at the earliest.</summary>
public readonly struct Wait
{
    readonly Func<bool>? _isOver;

    Wait(Func<bool> isOver) => _isOver = isOver;

    /// <summary>The next step.</summary>
    public static Wait Step => default;

    public static Wait Seconds(float game) => For(Clock.Game, game);

    public static Wait RealSeconds(float real) => For(Clock.Real, real);

    /// <summary>The end of a task, even if it fails or is cancelled.</summary>
    public static Wait For(Task task) => new(() => task.IsCompleted);

    /// <summary>The end of another coroutine.</summary>
    public static Wait For(Routine routine) => new(() => routine.Done);

    internal static Wait Until(Func<bool> isOver) => new(isOver);

    internal static Wait For(Clock clock, float seconds)
    {
        double from = clock.Now;
        return new(() => clock.Since(from) >= seconds);
    }

    internal bool IsOver => _isOver == null || _isOver();
}
