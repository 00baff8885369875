/*
 * Hosts the app in a Raylib window, either for somebody to look at or hidden for a picture file.
 * Run reads the options, builds the viewer and calls Show, which opens the page, measures speeds
 * if asked and then repeats one round: take the window's size, step the app with input from Hands,
 * draw. The rounds end when the window is closed or Draw has written the picture. Run returns 0,
 * or 1 if the host has collected errors, or 2 for a failure that it catches.
 */
using Clankdown.Desktop.Interface;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Tools;

/// <summary>
/// Shows one page of the interface with sample values: Clankdown --page NAME [--picture FILE [SECONDS]] [--lang Russian] [--size 1280x960]
/// [--keys "Down Enter"] [--speed all|PAGE,…]. Without --picture a window stays open; Page Up and Page Down turn the pages.
/// </summary>
sealed class PageViewer : IDisposable
{
    const float StepSeconds = (float)Clock.StepSeconds, FirstKey = 0.5f;
    const int KeyRhythm = 10;           // steps from one key to the next

    static readonly Color Above = new(34, 52, 70), Below = new(12, 18, 26);

    readonly PageOptions _options;
    readonly Controls _controls;
    readonly HeadlessHost _host;
    readonly App _app;
    readonly SamplePages _pages;
    readonly string[] _names;
    readonly InterfaceView _view;
    int _page;

    PageViewer(PageOptions options)
    {
        _options = options;
        (int width, int height) = options.Size;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // IsWatched reads _options, which must be set by now. Raylib heeds these flags only if
        // they come before InitWindow.
        Raylib.SetConfigFlags(IsWatched ? ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint : ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width, height, "Clankdown");
        _controls = new();

        _host = new() { Window = new(width, height) };
        _app = new(_host);
        _app.Input.MovesFocus = true;
        Texts.Language = options.Language;
        _pages = new();
        _names = [.. _pages.Names];
        // An unknown name gives -1, which Show turns into an error.
        _page = options.Page == "" ? 0 : Array.IndexOf(_names, options.Page);
        _view = new(_app);
    }

    /// <summary>Whether a window stays open for somebody to look at.</summary>
    bool IsWatched => _options.Picture == "";

    public static int Run(string[] args)
    {
        try
        {
            PageOptions options = new(args);
            if (options.Unknown is { } unknown)
                throw new FormatException($"{unknown} means nothing together with --page, which knows only {string.Join(", ", PageOptions.Known.Skip(1))}.");
            if (DesktopHost.Missing is { } missing)
                throw new FormatException(missing);
            using PageViewer viewer = new(options);
            return viewer.Show();
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(e.Message);
            return 2;
        }
    }

    public void Dispose()
    {
        _view.Dispose();
        _app.Dispose();
        _host.Dispose();
        // Last, as it ends the graphics context in which the view has drawn.
        Raylib.CloseWindow();
    }

    int Show()
    {
        // Run holds the viewer by now, so its using closes the window before the message is
        // printed.
        if (_page < 0)
            throw new FormatException($"There is no page \"{_options.Page}\", only {string.Join(", ", _names)}.");

        _pages.Open(_names[_page]);
        if (_options.Measured is { Length: > 0 } measured)
            PageSpeed.Measure(_app, _view, _pages, measured is ["all"] ? _names : measured);

        bool isDone = false;
        for (int step = 0; !isDone && !Raylib.WindowShouldClose(); step++)
        {
            _host.Window = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            _app.Step(Hands(step));
            if (IsWatched)
                Turn();
            // Time is counted in steps and not by a clock, so the picture shows the same moment on
            // a slow machine.
            isDone = Draw(takesPicture: !IsWatched && step * StepSeconds >= _options.Time);
        }
        foreach (string error in _host.Errors.Distinct())
            Console.Error.WriteLine(error);
        return _host.Errors.Count > 0 ? 1 : 0;
    }

    Hands Hands(int step)
    {
        _controls.Listen();
        Hands hands = _controls.Read(_host.Window);
        // One key at a time, at steps that are multiples of KeyRhythm, so the app takes ten steps
        // between two of them. A due key replaces the Keys that the controls have read.
        bool isKeyDue = _options.Keys.Count > 0 && step * StepSeconds > FirstKey && step % KeyRhythm == 0;
        return isKeyDue ? hands with { Keys = [_options.Keys.Dequeue()] } : hands;
    }

    void Turn()
    {
        int way = Raylib.IsKeyPressed(KeyboardKey.PageDown) ? 1 : Raylib.IsKeyPressed(KeyboardKey.PageUp) ? -1 : 0;
        if (way == 0)
            return;

        // The length is added since % keeps the sign: with 5 pages, one back from page 0 is (0 - 1
        // + 5) % 5 = 4.
        _page = (_page + way + _names.Length) % _names.Length;
        _pages.Open(_names[_page]);
    }

    /// <summary>Returns whether the screenshot was taken: not before the page is complete.</summary>
    bool Draw(bool takesPicture)
    {
        (int width, int height) = ((int)_host.Window.X, (int)_host.Window.Y);
        Raylib.BeginDrawing();
        Raylib.DrawRectangleGradientV(0, 0, width, height, Above, Below);
        _view.Draw(width, height);
        // While the page is incomplete this stays false, and Show tries again at the next step.
        bool isTaken = takesPicture && _view.IsComplete;
        // The picture is taken before EndDrawing swaps the buffers.
        if (isTaken)
            File.WriteAllBytes(_options.Picture, ScreenPicture.Take(width, height));
        Raylib.EndDrawing();
        return isTaken;
    }
}
