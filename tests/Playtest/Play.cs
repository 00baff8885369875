using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>A running game with its saved data, and the input of its player.</summary>
/// <param name="told">Where messages are printed.</param>
sealed class Play(PlaytestOptions options, TextWriter told) : IDisposable
{
    const float LongestLoading = 60;        // seconds

    readonly List<string> _expected = [];
    readonly Dictionary<string, float> _balance = new() { ["HasDailyRewards"] = 0 };     // otherwise the menu begins with the daily reward
    IStage? _stage;
    App? _app;
    ScratchFolder? _saves;

    public App App => _app ?? throw new Failure("no game is running: begin the script with \"fresh\"");

    public int Seed => options.Seed;

    /// <summary>Whether to save new reference pictures.</summary>
    public bool Renews => options.Renews;

    public TextWriter Told => told;

    /// <summary>How far the calendar has been moved forward by "clock", beyond the time that was played.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>How often the player has pressed something since the last "count".</summary>
    public int Presses { get; set; }

    /// <summary>The time of the last "count".</summary>
    public double Counted { get; set; }

    /// <summary>The game's values that the script has asked for, as they were then.</summary>
    public Dictionary<string, string?> Values { get; } = [];

    /// <summary>The result of the last check of the window.</summary>
    public string LastSeen { get; set; } = "";

    /// <summary>Errors in the log that the script does not expect.</summary>
    public IReadOnlyList<string> Errors => [.. (_stage?.Errors ?? []).Where(e => !_expected.Any(e.Contains))];

    /// <summary>Starts the game for a new player, without saved data.</summary>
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

    /// <summary>Changes a number of balance.csv. It counts when the game starts again.</summary>
    public void SetBalance(string name, float number) => _balance[name] = number;

    /// <summary>Runs a step, which may end the game.</summary>
    public void StepToTheEnd(Hands hands) => _stage!.Step(App, hands);

    /// <summary>Runs a step. The game may not end, unless the player has deleted all progress: then it starts again.</summary>
    public void Step(Hands hands = default)
    {
        StepToTheEnd(hands);
        if (!App.IsOver)
            return;
        if (!FreshStart.IsRequested)
            throw new Failure("the game has ended");

        Restart();
    }

    public void Wait(float seconds, Hands hands = default)
    {
        double end = Clock.Real.Now + seconds;
        while (Clock.Real.Now < end)
            Step(hands);
    }

    /// <summary>
    /// Runs the game until a condition holds; false when the time is up. Time spent on loading does not count, as it depends on
    /// the machine, but has a limit of its own.
    /// </summary>
    public bool Until(Func<bool> holds, float seconds)
    {
        double left = seconds, timeout = LongestLoading;
        while (!holds())
        {
            if (left <= 0 || timeout <= 0)
                return false;
            if (App.IsExpecting)
                timeout -= Clock.StepSeconds;
            else
                left -= Clock.StepSeconds;
            Step();
        }
        return true;
    }

    /// <summary>A finger on the screen, at a place in the interface's units.</summary>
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

    /// <summary>Sets the speed until the game starts again.</summary>
    public void SetSpeed(double speed) => _stage!.Speed = speed;

    public void Resize(int width, int height) => _stage!.Resize(width, height);

    /// <summary>A screenshot as PNG; null without a window.</summary>
    public byte[]? Picture() => _stage!.Picture(App);

    /// <summary>Saves a file in the folder that --out names.</summary>
    public void Save(string file, byte[] bytes)
    {
        Directory.CreateDirectory(options.Out);
        File.WriteAllBytes(Path.Combine(options.Out, file), bytes);
    }

    public TimeSpan LongestPause() => _stage?.LongestPause() ?? default;

    /// <summary>Describes where the player is, for the report of a failure. The texts on top come first.</summary>
    public string Describe()
    {
        if (_app == null)
            return "no game";

        string texts = string.Join(" | ", App.Top.All<Label>().OrderByDescending(label => DepthOf(label.Node)).Select(Questions.Plain).Where(t => t != "").Distinct().Take(20));
        return $"scene {App.Scene}, {Clock.Real.Now:0.0} s after launch; {(LastSeen == "" ? "" : $"seen: {LastSeen}; ")}texts: {texts}";
    }

    /// <summary>The depth of the nearest panel above that has one.</summary>
    static int DepthOf(Node? node) =>
        node == null ? 0 : node.Get<Panel>() is { Depth: not 0 and var depth } ? depth : DepthOf(node.Parent);

    public void Dispose()
    {
        End();
        _saves?.Dispose();
    }

    /// <summary>Prints a line of the log if --log asks for it.</summary>
    void TellLog(LogLevel level, string text)
    {
        if (level >= options.Log)
            lock (told)
                told.WriteLine($"        {level}: {text}");
    }

    void End()
    {
        _app?.Dispose();
        _stage?.Dispose();
        (_app, _stage) = (null, null);
    }

    void Start(bool withLessons = true)
    {
        End();
        string saves = _saves!.Place;
        _stage = options.Window is { } size ? new WindowStage(size, saves, options.Speed, TellLog) : new HeadlessStage(saves, options.Speed, TellLog);
        _app = new App(_stage.Host, options.Seed);
        Clock.Wall = new Calendar(Clock.Wall, this);
        foreach (var (name, number) in _balance)
            Balance.Numbers[name] = Balance.Numbers.ContainsKey(name) ? number : throw new Failure($"balance.csv has no number {name}");
        Season.Name = "";                               // the arenas look the same on every day of the year
        if (!withLessons)
            Prefs.Set("FTUEActive", 0);
        Boot.Start(_app);
        Step();
    }

    sealed class Calendar(TimeProvider steps, Play play) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => steps.LocalTimeZone;

        public override DateTimeOffset GetUtcNow() => steps.GetUtcNow() + play.Ahead;

        /// <summary>Includes the days that were skipped.</summary>
        public override long GetTimestamp() => steps.GetTimestamp() + (long)(play.Ahead.TotalSeconds * TimestampFrequency);
    }
}
