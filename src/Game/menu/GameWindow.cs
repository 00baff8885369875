using System.Globalization;
using System.Numerics;

namespace Clankdown.Game;

/// <summary>Full screen, or a window of some size: as the player wants it, also at the next launch.</summary>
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
            Prefs.Set(FullScreenKey, value ? 1 : 0);
        }
    }

    /// <summary>The largest windows that leave something of this screen free.</summary>
    public static IReadOnlyList<Vector2> Choices => [.. Sizes.Where(Fits).TakeLast(MostChoices)];

    static Vector2? KeptSize =>
        Prefs.GetText(SizeKey).Split(Times) is [var wide, var high] && int.TryParse(wide, out int width) && int.TryParse(high, out int height)
            ? new(width, height) : null;

    public static string NameOf(Vector2 size) => string.Create(CultureInfo.InvariantCulture, $"{size.X}{Times}{size.Y}");

    /// <summary>A window of this size instead of the whole screen.</summary>
    public static void Resize(Vector2 size)
    {
        IsFullScreen = false;
        Host.Resize(size);
        Prefs.Set(SizeKey, NameOf(size));
    }

    /// <summary>As the player left it, but no larger than this screen. At the first launch the game takes the whole screen.</summary>
    public static void Restore()
    {
        Vector2 window = KeptSize is { } kept && Fits(kept) ? kept : Host.Window;
        if (!Fits(window) && Choices is [.., var largest])
            window = largest;
        if (window != Host.Window && !Host.FullScreen)
            Host.Resize(window);
        Host.FullScreen = Prefs.GetInt(FullScreenKey, 1) == 1;
    }

    static bool Fits(Vector2 window) => window.X < Host.Monitor.X && window.Y < Host.Monitor.Y;

    /// <summary>Notes the size that the player has given the window by its border.</summary>
    public static void Keep()
    {
        if (!Host.FullScreen)
            Prefs.Set(SizeKey, NameOf(Host.Window));
    }
}
