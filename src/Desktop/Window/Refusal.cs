using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>
/// Tells the player that the graphics driver cannot open a window. This has to happen while Raylib reports the error: right after that,
/// it goes on without a window and crashes without a message.
/// </summary>
static partial class Refusal
{
    const string Advice = "Clankdown needs a graphics driver with OpenGL 3.3, and none was found. "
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

    /// <summary>No OpenGL, an old version, no suitable pixel format, or any other reason why there is no context. Other errors are harmless.</summary>
    [GeneratedRegex("GLFW: Error: (65542|65543|65545|.*[Ff]ailed to create.*context)")]
    private static partial Regex NoContext();
}
