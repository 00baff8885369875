using SkiaSharp;

namespace Clankdown.Desktop;

/// <summary>
/// What menus have left behind: garbage, pictures as they were read, places of textures. As long as they are on, it stays, because their next page
/// comes sooner with it. A fight wants none of it.
/// </summary>
static class Leftovers
{
    const int Opening = 3000;       // milliseconds: a fight's first pictures take some of it, and have the processor to themselves

    /// <summary>Lets it go back to the system, beside the fight that has just begun.</summary>
    public static void Clear() => Task.Delay(Opening).ContinueWith(_ =>
    {
        SKGraphics.PurgeResourceCache();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SystemHeap.GiveBack();
    }, TaskScheduler.Default);
}
