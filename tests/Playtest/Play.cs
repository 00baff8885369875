using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Online;
using Clankdown.Services;
using Clankdown.Tools;

namespace Clankdown.Playtest;

/// <summary>One player at one game: their hands, their saves, and what they can see.</summary>
/// <param name="told">Takes what is to be read of the game.</param>
sealed class Play(PlaytestOptions options, TextWriter told) : IDisposable
{
    const float LongestAnswers = 60;        // seconds

    readonly List<string> _expected = [];
    readonly Dictionary<string, string> _variables = new() { ["daily_rewards"] = "N" };        // the menu begins with its first page, unless a script wants the day's reward
    IStage? _stage;
    App? _app;
    LiveServices? _services;
    ScratchFolder? _saves;

    public App App => _app ?? throw new Failure("no game runs yet: begin with \"fresh\"");

    public int Seed => options.Seed;

    /// <summary>Whether the reference pictures are taken anew.</summary>
    public bool Renews => options.Renews;

    public TextWriter Told => told;

    /// <summary>How far the player's calendar is ahead of the steps.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>How often the player has pressed something since somebody began to count.</summary>
    public int Presses { get; set; }

    /// <summary>What the script has asked for, as it was then.</summary>
    public Dictionary<string, string?> Values { get; } = [];

    /// <summary>The moment when that was.</summary>
    public double Counted { get; set; }

    /// <summary>What a script has last looked at in the window, and how it was.</summary>
    public string LastSeen { get; set; } = "";

    /// <summary>Errors in the log that no command has expected.</summary>
    public IReadOnlyList<string> Errors => [.. (_stage?.Errors ?? []).Where(e => !_expected.Any(e.Contains))];

    /// <summary>A new player: nothing saved, the calendar at its start.</summary>
    public void Fresh(bool withLessons)
    {
        Dispose();
        _saves = new();
        Ahead = default;
        Start(withLessons);
    }

    /// <summary>Ends the game and starts it again on the same saves.</summary>
    public void Restart()
    {
        Ahead += TimeSpan.FromSeconds(Clock.Real.Now);
        App.Quit();
        Start();
    }

    public void Expect(string error) => _expected.Add(error);

    /// <summary>The live services set a variable; the game hears of it at its next start.</summary>
    public void SetVariable(string name, string value)
    {
        _variables[name] = value;
        _services?.Set(name, value);
    }

    /// <summary>A step that may also end the game.</summary>
    public void StepToTheEnd(Hands hands) => _stage!.Step(App, hands);

    /// <summary>A step in a game that goes on, or begins again if the player has asked for that.</summary>
    public void Step(Hands hands = default)
    {
        StepToTheEnd(hands);
        if (!App.IsOver)
            return;
        if (!FreshStart.IsWanted)
            throw new Failure("the game has ended");

        Restart();
    }

    public void Wait(float seconds, Hands hands = default)
    {
        for (double end = Clock.Real.Now + seconds; Clock.Real.Now < end;)
            Step(hands);
    }

    /// <summary>
    /// Plays on until something holds; false when the time is up. While the services answer or a scene is read, a slow machine needs longer:
    /// that does not count, unless it never ends.
    /// </summary>
    public bool Until(Func<bool> holds, float seconds)
    {
        double left = seconds, timeout = LongestAnswers;
        while (!holds())
        {
            if (left <= 0 || timeout <= 0)
                return false;
            if (Web.IsBusy || App.IsPreparing)
                timeout -= Clock.StepSeconds;
            else
                left -= Clock.StepSeconds;
            Step();
        }
        return true;
    }

    /// <summary>A finger on the screen, at a place in its own measure.</summary>
    public Hands Finger(Vector2 at) => new(at * (App.Host.Window.Y / Screen.Height), Left: true);

    public void Tap(Vector2 at)
    {
        Presses++;
        Hands finger = Finger(at);
        Step(finger with { Left = false });
        Step(finger);
        Step(finger);
        Step(finger with { Left = false });
    }

    /// <summary>From now on, until the game starts again.</summary>
    public void SetSpeed(double speed) => _stage!.Speed = speed;

    public void Resize(int width, int height) => _stage!.Resize(width, height);

    /// <summary>What is to be seen, as PNG; null without a window.</summary>
    public byte[]? Picture() => _stage!.Picture(App);

    /// <summary>Saves a file where the player wants them.</summary>
    public void Save(string file, byte[] bytes)
    {
        Directory.CreateDirectory(options.Out);
        File.WriteAllBytes(Path.Combine(options.Out, file), bytes);
    }

    /// <summary>How long a picture stood still at most since this was last asked.</summary>
    public TimeSpan LongestPause() => _stage?.LongestPause() ?? default;

    /// <summary>Where the player is, for whoever reads a failure. The texts that lie on top come first.</summary>
    public string Describe()
    {
        if (_app == null)
            return "no game";

        string texts = string.Join(" | ", App.Top.All<Label>().OrderByDescending(label => DepthOf(label.Node)).Select(Questions.Plain).Where(t => t != "").Distinct().Take(20));
        return $"scene {App.Scene}, {Clock.Real.Now:0.0} s after launch; {(LastSeen == "" ? "" : $"seen: {LastSeen}; ")}texts: {texts}";
    }

    /// <summary>That of the nearest panel with a depth of its own.</summary>
    static int DepthOf(Node? node) =>
        node == null ? 0 : node.Get<Panel>() is { Depth: not 0 and var depth } ? depth : DepthOf(node.Parent);

    public void Dispose()
    {
        End();
        _saves?.Dispose();
    }

    /// <summary>Prints a line of the log, if somebody wants to read them.</summary>
    void TellLog(LogLevel level, string text)
    {
        if (level >= options.Log)
            lock (told)
                told.WriteLine($"        {level}: {text}");
    }

    void End()
    {
        _app?.Dispose();
        _services?.Dispose();
        _stage?.Dispose();
        (_app, _services, _stage) = (null, null, null);
    }

    void Start(bool withLessons = true)
    {
        End();
        string saves = _saves!.Place;
        _stage = options.Window is { } size ? new WindowStage(size, saves, options.Speed, TellLog) : new HeadlessStage(saves, options.Speed, TellLog);
        _app = new App(_stage.Host, options.Seed);
        Clock.Wall = new Calendar(Clock.Wall, this);
        _services = new LiveServices(ContentFolder.Shipped, Clock.Wall, _stage.Host.Locale);
        LocalServices.Address = _services.Address;
        foreach (var (name, value) in _variables)
            _services.Set(name, value);
        if (!withLessons)
            Prefs.Set("FTUEActive", 0);
        Boot.Start(_app);
        Step();
    }

    sealed class Calendar(TimeProvider steps, Play play) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => steps.LocalTimeZone;

        public override DateTimeOffset GetUtcNow() => steps.GetUtcNow() + play.Ahead;

        /// <summary>Days that are skipped have passed: also for the services, whose clock no date can move.</summary>
        public override long GetTimestamp() => steps.GetTimestamp() + (long)(play.Ahead.TotalSeconds * TimestampFrequency);
    }
}
