/*
 * Opens a connection of its own to the X server, looks up a window by its title and sends it
 * made-up events. The public methods choose a type and a code, and Send fills the structure, hands
 * it to XSendEvent and flushes. Move also keeps the place, which later presses and releases carry,
 * so it has to come before them. The structures follow Xlib's layout with 64-bit longs.
 */
using System.Runtime.InteropServices;

namespace Clankdown.Tests;

/// <summary>Sends a window of this program what a mouse and a keyboard would send it, by X11.</summary>
sealed unsafe partial class X11Hands
{
    const string Library = "libX11.so.6";
    const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, ButtonRelease = 5, Motion = 6, FocusIn = 9, FocusOut = 10, ClientMessage = 33;
    /// <summary>
    /// Tells X that the data of a client message are 32-bit items, which Xlib keeps in one long
    /// each.
    /// </summary>
    const int AsWords = 32;

    /// <summary>The beginning of all these events, and what those of keys and buttons add.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Event
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Root, Below, Time;
        public int X, Y, RootX, RootY, State, Code, IsSameScreen;
        /// <summary>
        /// Fills up to the 192 bytes of Xlib's XEvent, since the library may read a whole one: 96
        /// bytes with padding stand before it, and 12 longs are 96 more.
        /// </summary>
        public fixed long Rest[12];
    }

    /// <summary>
    /// Shares its beginning with Event up to the window, then differs. Here 64 bytes come before
    /// the rest, so 16 longs make up the 192.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Kind;
        public int Format;
        public nint What;
        public fixed long Rest[16];
    }

    /// <summary>
    /// Without a name, Xlib takes the display from the DISPLAY variable, which xvfb-run sets for
    /// the process.
    /// </summary>
    readonly nint _display = XOpenDisplay(null), _window;
    int _x, _y;

    /// <param name="title">Of the window.</param>
    public X11Hands(string title)
    {
        // Looks only at the root's direct children, where top-level windows stand as long as no
        // window manager puts them into frames. Of several with the title the last is taken; with
        // none, _window stays 0.
        _ = XQueryTree(_display, XDefaultRootWindow(_display), out _, out _, out nint* windows, out uint count);
        for (uint i = 0; i < count; i++)
            if (XFetchName(_display, windows[i], out nint name) != 0 && Marshal.PtrToStringUTF8(name) == title)
                _window = windows[i];
    }

    public void Move(int x, int y)
    {
        (_x, _y) = (x, y);
        Send(Motion, 0);
    }

    /// <summary>1 is the left button, 3 the right one; the wheel is 4 away from the player, and 5.</summary>
    public void Press(int button) => Send(ButtonPress, button);

    public void Release(int button) => Send(ButtonRelease, button);

    /// <summary>
    /// Takes X's names of keys, such as "a", "KP_7" or "F11".
    /// </summary>
    public void Press(string key) => Send(KeyPress, CodeOf(key));

    public void Release(string key) => Send(KeyRelease, CodeOf(key));

    public void LookAway() => Send(FocusOut, 0);

    public void LookBack() => Send(FocusIn, 0);

    /// <summary>
    /// Does what a window manager does at the close button: it asks the program to end and does not
    /// destroy the window itself.
    /// </summary>
    public void Close()
    {
        Message message = new()
        {
            Type = ClientMessage,
            Display = _display,
            Window = _window,
            Format = AsWords,
            Kind = XInternAtom(_display, "WM_PROTOCOLS", 0),
            What = XInternAtom(_display, "WM_DELETE_WINDOW", 0),
        };
        Send(&message);
    }

    /// <summary>
    /// Events carry the code of a key on the keyboard, not its sign, so the name goes through the
    /// keysym to the code of the present layout.
    /// </summary>
    int CodeOf(string key) => XKeysymToKeycode(_display, XStringToKeysym(key));

    void Send(int type, int code)
    {
        Event what = new() { Type = type, Display = _display, Window = _window, Root = XDefaultRootWindow(_display), X = _x, Y = _y, RootX = _x, RootY = _y, Code = code, IsSameScreen = 1 };
        if (type is FocusIn or FocusOut)
            what.Root = 0;                          // there stand its mode and detail: an ordinary one
        Send(&what);
    }

    void Send(void* what)
    {
        // With an empty mask X gives the event to the client that made the window, whatever events
        // it chose to receive.
        _ = XSendEvent(_display, _window, 0, 0, what);
        // Xlib collects requests, and nothing here waits for an answer: without the flush the
        // event could stay in this process.
        _ = XFlush(_display);
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(Library)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out uint count);

    [LibraryImport(Library)]
    private static partial int XFetchName(nint display, nint window, out nint name);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XStringToKeysym(string name);

    [LibraryImport(Library)]
    private static partial byte XKeysymToKeycode(nint display, nint keysym);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfThere);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nint window, int propagates, nint mask, void* what);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);
}
