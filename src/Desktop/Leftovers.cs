using SkiaSharp;

namespace Clankdown.Desktop;

/// <summary>
/// Keeps memory usage low: frees what past scenes have left. While menus are open, most of it is kept, because their next page opens faster with it. A fight needs none of it.
/// </summary>
static class Leftovers
{
    // Milliseconds into a fight, and from there: its first pictures have the processor to themselves; later all that it needs has been read.
    static readonly int[] Moments = [3000, 10000];

    /// <summary>A full garbage collection with compaction. It takes up to a tenth of a second: only the loading screen can stand still so long.</summary>
    public static void Collect()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SystemHeap.GiveBackGaps();
    }

    /// <summary>
    /// Returns to the system what was only needed to load the fight. This happens in the background, so the fight never waits for it.
    /// </summary>
    /// <param name="isOver">The next scene has begun.</param>
    public static async Task GiveBack(CancellationToken isOver)
    {
        foreach (int moment in Moments)
        {
            await Task.Delay(moment, isOver).ConfigureAwait(false);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            SKGraphics.PurgeResourceCache();
            SystemHeap.GiveBack();
        }
    }
}
