using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>
/// Tells the player that the graphics driver refuses to open a window. It has to happen while the window's library reports the error: right after that
/// the library would go on without a window, and crash without a message.
/// </summary>
static partial class Refusal
{
    const string Advice = "Clankdown needs a graphics driver with OpenGL 3.3, and this computer offers none. "
        + "Install the driver of your graphics card. Over a remote desktop or in a virtual machine, start the game on the computer itself.";

    /// <summary>Opens a window. If that is impossible, the program ends.</summary>
    public static void Watch(LogFile log, Action open) => LibraryLog.Listen(message =>
    {
        log.Write(LogLevel.Warning, message);
        if (!NoContext().IsMatch(message))
            return;

        Alert.Show(Advice);
        Environment.Exit(1);
    }, open);

    /// <summary>No OpenGL at all, an old version of it, no fitting format, or any other reason why there is no context. Other errors do no harm.</summary>
    [GeneratedRegex("GLFW: Error: (65542|65543|65545|.*[Ff]ailed to create.*context)")]
    private static partial Regex NoContext();
}
