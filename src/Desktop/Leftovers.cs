using SkiaSharp;

namespace Clankdown.Desktop;

/// <summary>
/// What scenes have left behind in memory. As long as menus are on, most of it stays, because their next page comes sooner with it. A fight wants none.
/// </summary>
static class Leftovers
{
    // Milliseconds into a fight, and from there: its first pictures have the processor to themselves; later all that it needs has been read.
    static readonly int[] Moments = [3000, 10000];

    /// <summary>Collects all garbage and closes the gaps. That takes up to a tenth of a second: only a loading picture can stand still so long.</summary>
    public static void Collect()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        SystemHeap.GiveBackGaps();
    }

    /// <summary>
    /// Lets what was read for the fight that has just begun, and places of textures, go back to the system. It goes on beside the fight, which never waits for it.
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
