using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>
/// Mouse buttons, including clicks that begin and end between two calls, as on a touchpad or during a slow frame. GLFW, the library below Raylib,
/// stores such clicks in its "sticky" mode. Raylib gives no access to that mode, so it is switched on in GLFW's own memory, where it stands behind
/// the window's minimum and maximum size. If it is not there, such clicks get lost and the log says so. <c>.ci/run</c> tests a real quick click.
/// </summary>
sealed unsafe partial class MouseButtons
{
    const int SearchedWords = 64;           // of GLFW's window record: the minimum size is among them
    const int Sticky = 7, States = 10;      // words from there to the mode's switch, and to the buttons
    const int NoMaximum = -1;
    const byte Clicked = 3;

    readonly HashSet<MouseButton> _down = [];
    readonly byte* _states;

    /// <param name="leastSize">The minimum size that the window was given.</param>
    public MouseButtons((int Width, int Height) leastSize)
    {
        int* window = null;
        if (OperatingSystem.IsLinux())
            window = (int*)Raylib.GetWindowHandle();
        else if (OperatingSystem.IsWindows())
            window = (int*)GetProp((nint)Raylib.GetWindowHandle(), "GLFW");
        ReadOnlySpan<int> sizes = [leastSize.Width, leastSize.Height, NoMaximum, NoMaximum];
        for (int place = 0; window != null && place < SearchedWords; place++)
            if (new ReadOnlySpan<int>(&window[place], sizes.Length).SequenceEqual(sizes))
            {
                window[place + Sticky] = 1;
                _states = (byte*)&window[place + States];
                return;
            }
        IsLost = window != null;
    }

    /// <summary>Whether the buttons were not found, as a new version of Raylib stores them elsewhere.</summary>
    public bool IsLost { get; }

    /// <summary>Whether the button is down, and whether it was pressed since the last call, perhaps only for a moment.</summary>
    public (bool IsDown, bool IsNew) Look(MouseButton button)
    {
        bool isClicked = _states != null && _states[(int)button] == Clicked;
        if (isClicked)
            _states[(int)button] = 0;
        bool wasDown = _down.Remove(button), isDown = Raylib.IsMouseButtonDown(button);
        if (isDown)
            _down.Add(button);
        return (isDown, !wasDown && (isDown || isClicked));
    }

    [LibraryImport("user32.dll", EntryPoint = "GetPropW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint GetProp(nint window, string name);
}
