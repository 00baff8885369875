/*
 * Opens a real 640x360 window on a scene with one red sprite and this component, which acts on its
 * own window through X11Hands. In each step OnStep compares pointer, finger, buttons, keys, wheel,
 * window size and cursor with what it kept from the step before, and notes the changes. Once the
 * notes equal what the present act should cause, or its time is up, Act prints them and does the
 * next act. VisitWindow stays in Run until the last act closes the window. The printed lines are
 * the result, which WindowTests compares with Acts.
 */
using System.Numerics;
using Clankdown.Desktop;
using SkiaSharp;

namespace Clankdown.Tests;

/// <summary>A guest in a game with a real window: does one thing after the other there, and tells what the game has heard of it.</summary>
sealed class Visitor : Component
{
    /// <summary>
    /// The virtual screen gets this size, and the act of F11 expects it as the window's size:
    /// change both together.
    /// </summary>
    public const string Monitor = "1280x720";

    /// <summary>
    /// Looked at in every twelfth step only, so an act that is not heard as expected is given up at
    /// step 612, the first such step above 600.
    /// </summary>
    const int Rest = 12, LongestRest = 600;             // steps from one act to the next: a busy machine hears late
    const int Idle = 3200;                              // milliseconds

    /// <summary>
    /// The order counts, as each act starts from what the former left: "draws" is a finger that
    /// moved only because "presses" still holds the button. Pointer places are half pixels from the
    /// middle, upwards positive: 420, 80 lies 100 pixels right of and above 320, 180, which gives
    /// 200 200.
    /// </summary>
    public static readonly (string Does, Action<X11Hands> How, string IsHeard)[] Acts =
    [
        ("moves the mouse", hands => hands.Move(420, 80), "pointer 200 200"),
        ("presses", hands => hands.Press(1), "finger Began"),
        ("draws", hands => hands.Move(220, 280), "pointer -200 -200, finger Moved"),
        ("lifts", hands => hands.Release(1), "finger Ended"),
        ("clicks quickly", hands => { hands.Press(1); hands.Release(1); }, "finger Began, finger Ended"),
        ("clicks right", hands => { hands.Press(3); hands.Release(3); }, "right"),
        ("turns the wheel", hands => hands.Press(5), "wheel -1"),
        ("types", hands => { hands.Press("a"); hands.Release("a"); }, "key A, key Q"),
        ("types on the number pad", hands => { hands.Press("KP_7"); hands.Release("KP_7"); }, "key Digit7"),
        ("takes a picture", _ => Here.Look(), "red from 20, 30 to 60, 50"),
        ("looks away", hands => hands.LookAway(), "paused"),
        ("looks back", hands => hands.LookBack(), "goes on"),
        ("wants the whole screen", hands => { hands.Press("F11"); hands.Release("F11"); }, "key F11, pointer 0 0, window 1280x720"),
        ("wants the window back", hands => { hands.Press("F11"); hands.Release("F11"); }, "key F11, window 640x360"),
        ("waits", _ => Here.Wait(), "pointer hidden"),
        ("moves again", hands => hands.Move(420, 80), "pointer 200 200, pointer shown"),
        ("closes the window", hands => hands.Close(), "the end"),
    ];

    readonly List<string> _heard = [];
    X11Hands? _hands;
    Task<byte[]>? _picture;
    Vector2 _pointer, _window;
    bool _wasRightDown, _isHidden, _hasWaited;
    /// <summary>
    /// Below 0 no act was done yet: the first one then comes at step 12, whatever was heard by
    /// then.
    /// </summary>
    int _steps, _act = -1;

    string Heard => string.Join(", ", _heard);

    static Visitor Here => App.Current.Top.All<Visitor>().Single();

    public static void VisitWindow(string folder)
    {
        Options.Read(["--data-dir", folder, "--size", "640x360", "--mute"], out Options options, out _);
        using LogFile log = new(options.Folders.Logs);
        using DesktopHost host = new(options, log);
        using App app = new(host);
        app.DefineScene("room", top =>
        {
            new Node("visitor", top).Add<Visitor>();
            // Its middle lies 280 pixels left of and 140 above 320, 180, at 40, 40. With 40 by 20
            // pixels it covers 20, 30 to 60, 50, as the act with the picture expects.
            Sprite red = new Node("red", top) { Position = new(-560, 280, 0) }.Add<Sprite>();       // a unit is half a pixel
            (red.Name, red.Color, red.Size) = ("dot", new(1, 0, 0, 1), new(80, 40));
        });
        app.Load("room");
        host.Run(app);
        // Act prints an act only when it goes on to the next, so the last one has to be printed
        // here, after Run has returned.
        Console.WriteLine($"{Acts[^1].Does}: the end");
    }

    protected override void OnPause(bool paused) => Hear(paused ? "paused" : "goes on");

    protected override void OnStep()
    {
        Input input = App.Current.Input;
        Vector2 window = App.Current.Host.Window;
        bool isHidden = Raylib_cs.Raylib.IsCursorHidden();
        if (_pointer != input.Pointer)
            Hear($"pointer {input.Pointer.X:0} {input.Pointer.Y:0}");
        if (input.Touch is { Phase: not TouchPhase.Still } touch)
            Hear($"finger {touch.Phase}");
        if (input.IsRightDown && !_wasRightDown)
            Hear("right");
        _wasRightDown = input.IsRightDown;
        foreach (Key key in Enum.GetValues<Key>().Where(input.Pressed))
            Hear($"key {key}");
        if (input.Wheel != 0)
            Hear($"wheel {input.Wheel}");
        if (_window != window)
            Hear($"window {window.X}x{window.Y}");
        if (_isHidden != isHidden && _hasWaited)            // on a slow machine it may be hidden earlier
            Hear($"pointer {(isHidden ? "hidden" : "shown")}");
        // The picture is finished in some later step, so it is asked for in each one and forgotten
        // once told.
        if (_picture is { IsCompleted: true, Result: var png })
        {
            Hear($"red {PlaceOfRed(png)}");
            _picture = null;
        }
        (_pointer, _window, _isHidden) = (input.Pointer, window, isHidden);
        // Stands after the values are kept, else Wait's change of _isHidden would be overwritten
        // at once.
        if (++_steps % Rest == 0 && (_act < 0 || Heard == Acts[_act].IsHeard || _steps > LongestRest))
            Act();
    }

    void Look() => _picture = App.Current.Host.TakePicture();

    /// <summary>
    /// Sets the pointer to shown, so that one hidden before the wait is heard too.
    /// </summary>
    void Wait()
    {
        (_isHidden, _hasWaited) = (false, true);
        Thread.Sleep(Idle);
    }

    /// <summary>
    /// An act that ran out of time is printed with what was really heard, so the difference shows
    /// in the test. The notes are cleared before the next act, which then answers only for its own.
    /// </summary>
    void Act()
    {
        _hands ??= new("Clankdown");
        if (_act >= 0)
            Console.WriteLine($"{Acts[_act].Does}: {Heard}");
        _heard.Clear();
        _steps = 0;
        Acts[++_act].How(_hands);
    }

    void Hear(string what) => _heard.Add(what);

    /// <summary>
    /// Pixels are counted row by row, so the first and last red one give the rows, while the
    /// columns need a search. The ends are exclusive: columns 20 to 59 are told as 20 to 60.
    /// </summary>
    static string PlaceOfRed(byte[] png)
    {
        using SKBitmap picture = SKBitmap.Decode(png);
        int[] red = [.. picture.Pixels.Index().Where(pixel => pixel.Item == SKColors.Red).Select(pixel => pixel.Index)];
        int[] columns = [.. red.Select(place => place % picture.Width)];
        return red is [] ? "nowhere" : $"from {columns.Min()}, {red[0] / picture.Width} to {columns.Max() + 1}, {red[^1] / picture.Width + 1}";
    }
}
