using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Clankdown.Desktop.Picture;
using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>The window: shows a game, with mouse, keyboard and sound. Its main loop is here.</summary>
public sealed class DesktopHost : IHost, IDisposable
{
    static readonly (int Width, int Height) UsualSize = (1280, 720);

    const int Nap = 250;            // milliseconds between two frames of a minimised window (throttling)
    const int StepsOfNap = 30;      // at most: then the game has caught up

    readonly LogFile _log;
    readonly bool _ownsLog;
    readonly StepTimer _timer = new();
    readonly Controls _controls;
    readonly MousePointer _pointer = new();
    readonly Projector _projector;
    readonly bool _isMute = true;
    readonly Quality? _askedQuality;
    Loudspeaker? _loudspeaker;
    bool _hadFocus;
    int _stepsUnseen;

    /// <summary>A window for a game that something else steps.</summary>
    public DesktopHost(int width, int height, string folder)
        : this((width, height), Desktop.Folders.Below(folder), null) { }

    internal DesktopHost(Options options, LogFile log)
        : this(options.Size ?? UsualSize, options.Folders, log)
    {
        (_isMute, _askedQuality) = (options.IsMute, options.Quality);
        if (options.IsWindowed && (Window.X >= Monitor.X || Window.Y >= Monitor.Y))
            Raylib.MaximizeWindow();        // otherwise the title bar is above the screen, out of reach
    }

    DesktopHost((int Width, int Height) size, Folders folders, LogFile? log)
    {
        (_log, _ownsLog) = (log ?? new LogFile(folders.Logs), log == null);
        Folders = folders;
        folders.Make();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint
            | ConfigFlags.AlwaysRunWindow);     // without it, polling input blocks while the window is minimised
        Refusal.Watch(_log, () => Raylib.InitWindow(size.Width, size.Height, "Clankdown"));

        _controls = new();
        if (_controls.MissesClicks)
            Log(LogLevel.Error, "Quick clicks get lost: this version of Raylib stores the mouse buttons in another place. Adapt MouseButtons.cs to it.");
        _projector = new(folders.Cache) { First = LogStartupTime, Second = OnSecondFrame };
        Gpu = GraphicsCard.Name();
        Log(LogLevel.Info, $"Window {size.Width}x{size.Height} on {Gpu}");
    }

    /// <summary>Why no window can be opened on this computer, and what to do; null if one can.</summary>
    public static string? Missing => Display.Missing;

    public Folders Folders { get; }

    /// <summary>Called for each part of the game that fails.</summary>
    public Action<string, Exception>? Failed { get; init; }

    /// <summary>Called with each line of the log, from any thread.</summary>
    public Action<LogLevel, string>? Logged { get; init; }

    /// <summary>Called after the first frames, which need all processor cores.</summary>
    public Action? Shown { get; init; }

    public string Folder => Folders.Saves;

    public string Pictures => Folders.Pictures;

    public string Locale { get; } = SystemLocale.Name;

    public string Gpu { get; }

    Quality? IHost.Quality => _askedQuality;

    /// <summary>The actual size, which is not always the requested one. Some systems report 0 for a minimised window: then this is its last size.</summary>
    public Vector2 Window
    {
        get
        {
            Vector2 size = OperatingSystem.IsMacOS()                // its render size is in physical pixels
                ? new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight())
                : new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            return size is { X: > 0, Y: > 0 } ? field = size : field;
        }
    }

    public Vector2 Monitor => new(Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor()), Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()));

    public bool ShowsScene => _projector.ShowsScene;

    /// <summary>All errors of the log.</summary>
    public IReadOnlyList<string> Errors => _log.Errors;

    public bool FullScreen
    {
        get => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value != FullScreen)
                Raylib.ToggleBorderlessWindowed();
        }
    }

    /// <summary>The main loop (game loop): runs until the player or the game ends it, or until the screenshot is taken; false if that failed.</summary>
    public bool Run(App app, (string File, float Seconds)? picture = null)
    {
        using PosixSignalRegistration end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit),
            interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        while (!app.IsOver)
        {
            int steps = Wait();
            if (_controls.EndsGame)
                app.Quit();
            _pointer.Follow();
            Hands hands = _controls.Read(Window);
            if (_controls.ChangesScreen)
                GameWindow.IsFullScreen = !FullScreen;
            WatchFocus(app);
            for (; steps > 0; steps--)
            {
                app.Step(hands);
                hands = hands.Held;
            }
            Settle(app, hands);
            if (picture is { } wanted && Clock.Real.Now >= wanted.Seconds)
                return SavePicture(app, wanted.File);
            _loudspeaker?.IsSilent = Raylib.IsWindowMinimized();
            _loudspeaker?.Follow();
            Show(app);
        }
        return true;

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            app.Quit();
        }
    }

    /// <summary>One step with this input instead of mouse and keys. At higher speeds, fewer frames are drawn.</summary>
    public void Step(App app, Hands hands, double speed = 1)
    {
        while (_timer.Take(speed) == 0)
            Thread.Sleep(1);
        app.Step(hands);
        Settle(app, hands.Held);
        _stepsUnseen++;
        if (_stepsUnseen < speed)
        {
            _projector.Follow();
            return;
        }

        _stepsUnseen = 0;
        Show(app);
    }

    /// <summary>Resizes the window and centres it on its screen.</summary>
    public void Resize(Vector2 window)
    {
        Vector2 corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor()) + (Monitor - window) / 2;
        Raylib.RestoreWindow();             // a maximised one would keep its size
        Raylib.SetWindowSize((int)window.X, (int)window.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>A screenshot of this moment, as PNG.</summary>
    public byte[] Picture(App app) => _projector.Take(app, (int)Window.X, (int)Window.Y);

    public Task<byte[]> TakePicture() => _projector.Take();

    public async Task<bool> OpenPage(Uri address)
    {
        if (await Browser.Open(address).ConfigureAwait(false) is not { } mistake)
            return true;

        Log(LogLevel.Warning, mistake);
        return false;
    }

    public void Log(LogLevel level, string text)
    {
        _log.Write(level, text);
        Logged?.Invoke(level, text);
    }

    public void Report(string where, Exception error)
    {
        if (Failed is { } tell)
            tell(where, error);
        else
            Log(LogLevel.Error, $"{where}{error}");
    }

    public void Dispose()
    {
        _loudspeaker?.Dispose();
        _projector.Dispose();
        Raylib.CloseWindow();
        if (_ownsLog)
            _log.Dispose();
    }

    bool SavePicture(App app, string file)
    {
        byte[] picture = Picture(app);
        try
        {
            File.WriteAllBytes(file, picture);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log(LogLevel.Error, $"The screenshot could not be saved: {e.Message}");
            return false;
        }
    }

    /// <summary>Frame pacing: sleeps until steps are due. A minimised game sleeps longer and then catches up.</summary>
    int Wait()
    {
        _controls.Listen();
        Hear();         // even if a step is late: hiding the pointer would discard its last movements
        if (Raylib.IsWindowMinimized())
        {
            Thread.Sleep(Nap);
            return _timer.Take(most: StepsOfNap);
        }
        int steps = _timer.Take();
        while (steps == 0)
        {
            Thread.Sleep(_timer.Rest);
            Hear();
            steps = _timer.Take();
        }
        return steps;

        void Hear()
        {
            Raylib.PollInputEvents();
            _controls.Listen();
        }
    }

    /// <summary>Runs the first steps of a new scene at once: until then the player sees a still frame of the old one.</summary>
    void Settle(App app, Hands hands)
    {
        while (!app.IsSettled && !app.IsOver)
        {
            app.Step(hands);
            _timer.MakeEarly();
        }
    }

    void Show(App app) => _projector.Show(app, (int)Window.X, (int)Window.Y);

    void LogStartupTime() => Log(LogLevel.Info, $"First frame after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");

    /// <summary>Does what was postponed until after the first frames.</summary>
    void OnSecondFrame()
    {
        Shown?.Invoke();
        WindowIcon.Set();
        if (_isMute)
            return;

        if (SoundCard.IsThere || OperatingSystem.IsWindows())         // Windows notices a card that is plugged in later
            _loudspeaker = new();
        else
            Log(LogLevel.Info, "No sound card was found: the game runs without sound.");
    }

    /// <summary>Pauses the game when the window loses focus. A window that never had it does not count: on some systems none has.</summary>
    void WatchFocus(App app)
    {
        bool hasFocus = Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized();        // a minimised full-screen window may keep the focus
        if (hasFocus != _hadFocus)
            app.Pause(!hasFocus);
        _hadFocus = hasFocus;
    }
}
