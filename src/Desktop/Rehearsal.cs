using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop;

/// <summary>
/// Plays the first steps of a game that nobody sees while the driver opens the window. What they need of code and content
/// is ready then, and the first picture comes a fifth of a second earlier.
/// </summary>
static class Rehearsal
{
    const int Steps = 2;

    /// <param name="cache">A folder for things that nobody misses.</param>
    public static void Begin(string cache) => Task.Run(() =>
    {
        using App app = new(new HeadlessHost { Folder = Path.Combine(cache, "rehearsal") });
        Boot.Start(app);
        for (int i = 0; i < Steps; i++)
            app.Step();
        foreach (Label label in app.Top.All<Label>())
            _ = label.Width;
    });
}
