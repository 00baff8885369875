using System.Numerics;

namespace Clankdown.Tests;

/// <summary>A game without a window, and a journal of what happened in it. Errors that a test did not expect fail it.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest() => App = new App(Host);

    protected HeadlessHost Host { get; } = new();

    protected App App { get; }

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

    protected static void Say(object what) => App.State<Journal>().Said.Add(FormattableString.Invariant($"{what}"));

    protected void Run(int steps)
    {
        for (int i = 0; i < steps; i++)
            App.Step();
    }

    protected void Touch(float x, float y = 0) => App.Step(new(new Vector2(x, y), Left: true));

    protected void Lift(float x, float y = 0) => App.Step(new(new Vector2(x, y)));

    public void Dispose()
    {
        App.Dispose();
        Host.Dispose();
        foreach (string error in Host.Errors)
            Assert.True(ExpectedErrors.Exists(error.Contains), error);
        Assert.True(Host.Errors.Count >= ExpectedErrors.Count, "An expected error did not come.");
        GC.SuppressFinalize(this);
    }
}

sealed class Journal
{
    public List<string> Said { get; } = [];
}
