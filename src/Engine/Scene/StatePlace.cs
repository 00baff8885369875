namespace Clankdown.Engine;

/// <summary>Where each game keeps its T. Given out once a type and process: it says nothing about any game.</summary>
static class StatePlace<T>
{
    public static readonly int Number = StatePlaces.Next();
}

static class StatePlaces
{
    static int _given;

    public static int Next() => Interlocked.Increment(ref _given) - 1;
}
