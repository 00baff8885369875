using SkiaSharp;

namespace Clankdown.Desktop;

/// <summary>
/// What scenes have left behind in memory. As long as menus are on, most of it stays, because their next page comes sooner with it. A fight wants none.
/// </summary>
static class Leftovers
{
    const int Opening = 3000;       // milliseconds: a fight's first pictures take some of it, and have the processor to themselves

    /// <summary>Collects all garbage and closes the gaps. That takes up to a tenth of a second: only a loading picture can stand still so long.</summary>
    public static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true, compacting: true);

    /// <summary>Lets pictures as they were read, and places of textures, go back to the system, beside the fight that has just begun.</summary>
    public static void GiveBack() => Task.Delay(Opening).ContinueWith(_ =>
    {
        SKGraphics.PurgeResourceCache();
        SystemHeap.GiveBack();
    }, TaskScheduler.Default);
}
