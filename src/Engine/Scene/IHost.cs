using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What only the world outside the game can do.</summary>
public interface IHost
{
    /// <summary>The window's size in pixels.</summary>
    Vector2 Window { get; }

    /// <summary>The size of the screen that the window is on.</summary>
    Vector2 Monitor => Window;

    string Gpu { get; }

    /// <summary>Where the player's progress and settings lie.</summary>
    string Folder { get; }

    /// <summary>Where a player looks for pictures that were taken.</summary>
    string Pictures => Path.Combine(Folder, "pictures");

    bool FullScreen { get; set; }

    /// <summary>Gives the window another size.</summary>
    void Resize(Vector2 window) { }

    /// <summary>How much the picture may cost, 0 to 2, as it was asked for at the program's start; null: the game finds out.</summary>
    int? Quality => null;

    /// <summary>The player's language and country, as the machine has them: "de-AT".</summary>
    string Locale => "en-US";

    /// <summary>Done when the player sees the game: what can wait does not take time from the first pictures.</summary>
    Task Opening => Task.CompletedTask;

    /// <summary>The scene with all that stands in it is to be seen: what must not be missed begins then. Without a window nobody waits for that.</summary>
    bool ShowsScene => true;

    /// <summary>How many pictures were drawn in the last second.</summary>
    int PicturesPerSecond => 0;

    /// <summary>Shows a page in the player's browser: http and https only.</summary>
    void OpenPage(Uri address);

    /// <summary>What these cameras see, one over the other, as PNG; empty without a window.</summary>
    Task<byte[]> TakePicture(params Camera[] cameras);

    /// <summary>Called from any thread.</summary>
    void Log(LogLevel level, string text);

    /// <summary>The game's own code has failed somewhere, and the rest goes on.</summary>
    /// <param name="where">The node that it belongs to; empty without one.</param>
    void Report(string where, Exception error) => Log(LogLevel.Error, $"{where}{error}");
}
