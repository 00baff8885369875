using System.Diagnostics;

namespace Clankdown.Engine;

#pragma warning disable RS0030 // the one place where a game without a window asks for true time

/// <summary>Keeps steps from running ahead of time.</summary>
sealed class Pace
{
    readonly Stopwatch _passed = Stopwatch.StartNew();
    double _stepped;

    /// <summary>Returns when the next step is due at this speed, times real time; at once without one.</summary>
    public void Wait(double? speed)
    {
        if (speed is not { } times)
        {
            _passed.Restart();
            _stepped = 0;
            return;
        }
        while (_stepped > _passed.Elapsed.TotalSeconds)
            Thread.Sleep(1);
        _stepped += Clock.StepSeconds / times;
    }
}
