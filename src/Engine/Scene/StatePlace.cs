namespace Clankdown.Engine;

/// <summary>The index at which each game keeps its instance of T, the same in all games of this process.</summary>
static class StatePlace<T>
{
    public static readonly int Number = StatePlaces.Next();
}

static class StatePlaces
{
    static int _given;

    public static int Next() => Interlocked.Increment(ref _given) - 1;
}
