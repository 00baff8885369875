namespace Clankdown.Desktop;

/// <summary>Collects garbage while nothing moves. Else that would be due when a page opens, and its first picture would come a fiftieth of a second later.</summary>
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
