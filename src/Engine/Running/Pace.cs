using System.Diagnostics;

namespace Clankdown.Engine;

#pragma warning disable RS0030 // the one place where a game without a window reads the system clock

/// <summary>A frame limiter: keeps steps from running ahead of real time.</summary>
sealed class Pace
{
    readonly Stopwatch _passed = Stopwatch.StartNew();
    double _stepped;

    /// <summary>Waits until the next step is due at this speed (times real time); without a speed it returns at once.</summary>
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
