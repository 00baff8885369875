namespace Clankdown.Desktop;

/// <summary>Garbage collection while nothing moves. Otherwise it happens when a page opens, and delays its first frame by 20 ms.</summary>
sealed class Sweeper
{
    const long WorthCollecting = 3 * 1024 * 1024;       // bytes allocated since the last time
    const int YoungGenerations = 1;                     // the oldest one is collected in the background

    long _allocated;

    /// <summary>False if there is next to nothing to collect.</summary>
    public bool Collect()
    {
        if (GC.GetTotalAllocatedBytes() - _allocated < WorthCollecting)
            return false;

        GC.Collect(YoungGenerations);
        _allocated = GC.GetTotalAllocatedBytes();
        return true;
    }
}
