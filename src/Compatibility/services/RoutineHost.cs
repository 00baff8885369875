namespace Clankdown.Compatibility;

/// <summary>Runs coroutines for code that is no component.</summary>
public sealed class RoutineHost : Component
{
    public Routine Start(IEnumerable<Wait> steps) => Run(steps);
}
