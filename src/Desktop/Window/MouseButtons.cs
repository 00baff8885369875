using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>
/// Mouse buttons, with the clicks that begin and end between two looks: a touchpad's, or any during a slow picture. GLFW, on which the window
/// stands, keeps these when asked to ("sticky mouse buttons"). Raylib passes neither the question nor the answer on, so both are found where GLFW
/// has them: behind the window's least size and the greatest, which is left open. Where that is not so, only what is down at a look counts.
/// </summary>
sealed unsafe partial class MouseButtons
{
    const int MostWords = 64, Sticky = 7, States = 10;      // of the window's record: where the least size may stand, and what stands behind it
    const int Open = -1;
    const byte Clicked = 3;

    readonly HashSet<MouseButton> _down = [];
    readonly byte* _states;

    /// <param name="leastSize">As the window was told.</param>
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

    /// <summary>A new version of Raylib keeps the buttons elsewhere.</summary>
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
