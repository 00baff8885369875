using System.Diagnostics;

namespace Clankdown.Engine;

#pragma warning disable RS0030 // the one place where a game without a window asks for true time

/// <summary>Keeps steps from running ahead of real time.</summary>
sealed class Pace
{
    readonly Stopwatch _passed = Stopwatch.StartNew();
    double _stepped;

    /// <summary>Starts to count anew.</summary>
    public void Reset()
    {
        _passed.Restart();
        _stepped = 0;
    }

    /// <summary>Returns when the next step is due.</summary>
    public void WaitForStep()
    {
        while (_stepped > _passed.Elapsed.TotalSeconds)
            Thread.Sleep(1);
        _stepped += Clock.StepSeconds;
    }
}
