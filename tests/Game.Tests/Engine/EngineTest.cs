using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Tests;

/// <summary>
/// A game without a window, and a journal of what happened in it.
/// Errors in its log that a test did not expect fail it, and so do expected ones that do not come.
/// </summary>
public abstract class EngineTest : IDisposable
{
    /// <summary>True time that workers and answers are given, so that the slowest machine has enough.</summary>
    internal static readonly TimeSpan Timeout = TimeSpan.FromMinutes(2);

    protected EngineTest(int seed = 0) => App = new App(Host, seed);

    protected HeadlessHost Host { get; } = new();

    /// <summary>The content that ships, also while the game reads another folder.</summary>
    protected ContentFolder Shipped { get; } = ContentFolder.Shipped;

    protected App App { get; private protected set; }

    protected List<string> ExpectedErrors { get; } = [];

    protected int Steps => (int)Math.Round(Clock.Real.Now * 60);

    /// <summary>What was said since the last look, with blanks between.</summary>
    protected string Journal
    {
        get
        {
            string said = string.Join(' ', App.State<Journal>().Said);
            App.State<Journal>().Said.Clear();
            return said;
        }
    }

    /// <summary>What a failure shows of the game.</summary>
    protected virtual string Film => "";

    protected static void Say(object what) => App.State<Journal>().Said.Add(FormattableString.Invariant($"{what}"));

    /// <summary>The node of this name that is on: without one the test fails.</summary>
    protected static Node Shown(string name)
    {
        Assert.True(Node.Named(name) != null, $"There is no {name} to be seen.");
        return Node.Named(name)!;
    }

    protected void Run(int steps)
    {
        for (int i = 0; i < steps; i++)
            Step();
    }

    /// <summary>Returns how many steps it took.</summary>
    protected int Until(Func<bool> happened, int atMost = 600, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        for (int i = 0; i < atMost; i++)
        {
            if (happened())
                return i;
            Step();
        }
        Assert.Fail($"This did not happen within {atMost} steps: {what}\n{Film}");
        return 0;
    }

    /// <summary>Goes on until something has happened that takes its own time, as an answer from the web does.</summary>
    protected void Await(Func<bool> happened, [CallerArgumentExpression(nameof(happened))] string what = "") =>
        Assert.True(Host.Run(App, (float)Timeout.TotalSeconds, happened), $"This did not happen within {Timeout.TotalSeconds} seconds: {what}\n{Film}");

    /// <summary>Tries until workers have done something. They take true time, while the game's runs as fast as it can.</summary>
    protected static void AwaitWorkers(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string what = "") =>
        Assert.True(SpinWait.SpinUntil(isDone, Timeout), $"Workers have not done this within {Timeout.TotalSeconds} seconds: {what}");

    protected virtual void Step() => App.Step();

    protected void Touch(float x, float y = 0) => App.Step(new(new Vector2(x, y), Left: true));

    protected void Lift(float x, float y = 0) => App.Step(new(new Vector2(x, y)));

    public virtual void Dispose()
    {
        string film = Film;
        App.Dispose();
        Host.Dispose();
        foreach (string error in Host.Errors)
            Assert.True(ExpectedErrors.Exists(error.Contains), $"{error}\n{film}");
        foreach (string error in ExpectedErrors)
            Assert.Contains(Host.Errors, told => told.Contains(error));
        GC.SuppressFinalize(this);
    }
}

sealed class Journal
{
    public List<string> Said { get; } = [];
}
