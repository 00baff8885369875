/*
 * Opens each named page in turn, times its making and then the pictures drawn of it, and prints
 * one line a page to the console. Each picture goes through Draw, which steps the app first but
 * times only the view's own drawing. The window must be open already.
 */
using System.Diagnostics;
using Clankdown.Desktop.Interface;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Tools;

/// <summary>Measures how long the pictures take when pages are opened one after the other, as a player does.</summary>
static class PageSpeed
{
    const int Pictures = 40;

    public static void Measure(App app, InterfaceView view, SamplePages pages, IEnumerable<string> names)
    {
        foreach (string name in names)
        {
            long before = Stopwatch.GetTimestamp();
            pages.Open(name);
            double built = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
            double[] times = [.. Enumerable.Range(0, Pictures).Select(_ => Draw(app, view))];
            long memory = GC.GetAllocatedBytesForCurrentThread();
            // One more picture, outside the timed ones, to count what this thread allocates for
            // it, the app's step included.
            Draw(app, view);
            memory = GC.GetAllocatedBytesForCurrentThread() - memory;
            Console.WriteLine($"{name,-14} made in {built,4:0} ms, first picture {times[0],4:0}, slowest later {times[1..].Max(),4:0}, "
                + $"usual {times.Order().ElementAt(Pictures / 2):0.00}, {view.Quads} quads, {memory / 1024} KB, {view.Pages} texture pages");
        }
    }

    static double Draw(App app, InterfaceView view)
    {
        app.Step(default);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        long before = Stopwatch.GetTimestamp();
        view.Draw(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        // Read before EndDrawing, which may wait for the screen's next refresh.
        double time = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        Raylib.EndDrawing();
        return time;
    }
}
