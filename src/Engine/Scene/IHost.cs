using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the game needs from the world outside: window, folders, browser, log.</summary>
public interface IHost
{
    /// <summary>The window's size in pixels.</summary>
    Vector2 Window { get; }

    /// <summary>The size of the screen that the window is on.</summary>
    Vector2 Monitor => Window;

    string Gpu { get; }

    /// <summary>The folder of the player's progress and settings.</summary>
    string Folder { get; }

    /// <summary>The folder where a player looks for screenshots.</summary>
    string Pictures => Path.Combine(Folder, "pictures");

    bool FullScreen { get; set; }

    /// <summary>Resizes the window.</summary>
    void Resize(Vector2 window) { }

    /// <summary>The graphics quality asked for on the command line; null: the game decides.</summary>
    Quality? Quality => null;

    /// <summary>The player's language and country, as the operating system says: "de-AT".</summary>
    string Locale => "en-US";

    /// <summary>Whether the scene is fully visible, so that what the player must not miss can begin. Always true without a window.</summary>
    bool ShowsScene => true;

    /// <summary>Opens a page in the player's browser; http and https only. Returns false if there is none.</summary>
    Task<bool> OpenPage(Uri address);

    /// <summary>A screenshot as PNG; empty without a window.</summary>
    Task<byte[]> TakePicture();

    /// <summary>Can be called from any thread.</summary>
    void Log(LogLevel level, string text);

    /// <summary>An exception in the game's own code; the rest goes on.</summary>
    /// <param name="where">The node that it belongs to; empty without one.</param>
    void Report(string where, Exception error) => Log(LogLevel.Error, $"{where}{error}");
}

/// <summary>Graphics quality settings.</summary>
public enum Quality { Low, Medium, High }
