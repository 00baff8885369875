using System.Globalization;
using System.Numerics;

namespace Clankdown.Game;

/// <summary>Switches between full screen and a window, and remembers the player's choice for the next launch.</summary>
public static class GameWindow
{
    const string FullScreenKey = "FullScreen", SizeKey = "WindowSize", Times = " × ";
    const int MostChoices = 3;

    static readonly Vector2[] Sizes = [new(960, 540), new(1280, 720), new(1600, 900), new(1920, 1080), new(2560, 1440), new(3200, 1800)];

    internal static string[] Keys => [FullScreenKey, SizeKey];

    static IHost Host => App.Current.Host;

    public static bool IsFullScreen
    {
        get => Host.FullScreen;
        set
        {
            Keep();
            Host.FullScreen = value;
            Prefs.Set(FullScreenKey, value);
        }
    }

    /// <summary>The largest window sizes that fit on this screen.</summary>
    public static IReadOnlyList<Vector2> Choices => [.. Sizes.Where(Fits).TakeLast(MostChoices)];

    static Vector2? SavedSize
    {
        get
        {
            string[] sides = Prefs.GetText(SizeKey).Split(Times);
            if (sides.Length != 2 || !int.TryParse(sides[0], out int width) || !int.TryParse(sides[1], out int height))
                return null;

            return new(width, height);
        }
    }

    public static string NameOf(Vector2 size) => string.Create(CultureInfo.InvariantCulture, $"{size.X}{Times}{size.Y}");

    /// <summary>Shows the game in a window of this size.</summary>
    public static void Resize(Vector2 size)
    {
        IsFullScreen = false;
        Host.Resize(size);
        Prefs.Set(SizeKey, NameOf(size));
    }

    /// <summary>Restores the player's choice, but no window larger than this screen. The first launch is in full screen.</summary>
    public static void Restore()
    {
        Vector2 window = SavedSize is { } saved && Fits(saved) ? saved : Host.Window;
        if (!Fits(window) && Choices is [.., var largest])
            window = largest;
        if (window != Host.Window && !Host.FullScreen)
            Host.Resize(window);
        Host.FullScreen = Prefs.GetBool(FullScreenKey, true);
    }

    static bool Fits(Vector2 window) => window.X < Host.Monitor.X && window.Y < Host.Monitor.Y;

    /// <summary>Saves the window's size, which the player may have changed by dragging its border.</summary>
    public static void Keep()
    {
        if (!Host.FullScreen)
            Prefs.Set(SizeKey, NameOf(Host.Window));
    }
}
