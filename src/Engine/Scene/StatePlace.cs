namespace Clankdown.Engine;

/// <summary>The index at which each game keeps its instance of T. Assigned once per type and process; it says nothing about any game.</summary>
static class StatePlace<T>
{
    public static readonly int Number = StatePlaces.Next();
}

static class StatePlaces
{
    static int _given;

    public static int Next() => Interlocked.Increment(ref _given) - 1;
}
