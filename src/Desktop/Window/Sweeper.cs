namespace Clankdown.Desktop;

/// <summary>Garbage collection while nothing moves. Otherwise it would happen when a page opens, and delay its first picture by a fiftieth of a second.</summary>
sealed class Sweeper
{
    const long Much = 3 * 1024 * 1024;      // bytes
    const int Young = 1;                    // what has lasted longer is looked through beside the game

    long _seen;

    /// <summary>False if there is next to nothing to collect.</summary>
    public bool Sweep()
    {
        if (GC.GetTotalAllocatedBytes() - _seen < Much)
            return false;

        GC.Collect(Young);
        _seen = GC.GetTotalAllocatedBytes();
        return true;
    }
}
