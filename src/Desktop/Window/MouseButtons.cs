using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>
/// Mouse buttons, including clicks that begin and end between two looks: a touchpad's, or any during a slow picture. GLFW, the library below Raylib,
/// stores them in its "sticky" mode. Raylib gives no access to that mode, so its switch and the buttons are found in GLFW's own memory, behind the
/// window's minimum and maximum size. If they are not there, such clicks get lost and the log says so. <c>.ci/run</c> tries a real quick click.
/// </summary>
sealed unsafe partial class MouseButtons
{
    const int MostWords = 64, Sticky = 7, States = 10;      // of the window's record: where the least size may stand, and what stands behind it
    const int Open = -1;
    const byte Clicked = 3;

    readonly HashSet<MouseButton> _down = [];
    readonly byte* _states;

    /// <param name="leastSize">The minimum size that the window was given.</param>
    public MouseButtons((int Width, int Height) leastSize)
    {
        int* window = (int*)(OperatingSystem.IsLinux() ? (nint)Raylib.GetWindowHandle()
            : OperatingSystem.IsWindows() ? GetProp((nint)Raylib.GetWindowHandle(), "GLFW")
            : 0);
        for (int place = 0; window != null && place < MostWords; place++)
            if (window[place] == leastSize.Width && window[place + 1] == leastSize.Height && window[place + 2] == Open && window[place + 3] == Open)
            {
                window[place + Sticky] = 1;
                _states = (byte*)&window[place + States];
                return;
            }
        IsLost = window != null;
    }

    /// <summary>Whether the buttons were not found: a new version of Raylib stores them elsewhere.</summary>
    public bool IsLost { get; }

    /// <summary>Whether the button is down, and whether it has come down since the last look, perhaps only for a moment.</summary>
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
