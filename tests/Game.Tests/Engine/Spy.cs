namespace Clankdown.Tests;

/// <summary>Does in each hook what a test asks for, and lets it wait.</summary>
class Spy : Component
{
    public Action? Stepping { get; set; }

    public Action? Late { get; set; }

    protected override void OnStep() => Stepping?.Invoke();

    protected override void OnLateStep() => Late?.Invoke();

    public void Wait(float seconds, Action call) => After(seconds, call);

    public void Drop(Action call) => Cancel(call);

    public Routine Go(IEnumerable<Wait> steps) => Run(steps);

    public void A() => Say("A");

    public void B() => Say("B");

    [ClipEvent]
    void Hit(string text) => Say($"{text}@{Math.Round(Clock.Real.Now * 60)}");

    [ClipEvent]
    void Who() => Say(Node.Name);

    [ClipEvent]
    void Half(float number) => Say(FormattableString.Invariant($"{number / 2}"));

    protected static void Say(string what) => App.State<Journal>().Said.Add(what);
}

sealed class EarlySpy : Spy
{
    protected override int Order => -10;
}

sealed class LateSpy : Spy
{
    protected override int Order => 10;
}

/// <summary>Hears the scene's call.</summary>
sealed class Ear : Component
{
    public static readonly Signal<string> Called = new();

    protected override void OnEnable() => Hear(Called, what => App.State<Journal>().Said.Add($"{Node.Name}:{what}"));
}

/// <summary>Says each hook as it comes.</summary>
sealed class Loud : Component
{
    /// <summary>A node beside this one that it looks for when created.</summary>
    public string? Friend { get; set; }

    protected override void OnCreate() => Say(Friend == null ? "create" : $"create({Node.Parent!.Search(Friend)?.Name})");

    protected override void OnEnable() => Say("enable");

    protected override void OnStart() => Say("start");

    protected override void OnStep() => Say("step");

    protected override void OnLateStep() => Say("late");

    protected override void OnDisable() => Say("disable");

    protected override void OnDestroy() => Say("destroy");

    protected override void OnPause(bool paused) => Say(paused ? "pause" : "resume");

    void Say(string what) => App.State<Journal>().Said.Add($"{Node.Name}.{what}");
}
