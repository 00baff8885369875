using System.Diagnostics;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>The fixed time step: how many steps of the game are due before the next frame.</summary>
sealed class StepTimer
{
    const double Step = Clock.StepSeconds;
    const double Early = 0.25 * Step;        // a step may run a little early, so that an early frame does not repeat the last one
    const int Most = 5;                      // on a slow computer the game slows down rather than jumps

    readonly Stopwatch _watch = Stopwatch.StartNew();
    double _known, _due = Step;

    /// <summary>How many are due now, at this speed.</summary>
    public int Take(double speed = 1, int most = Most)
    {
        int steps = Math.Min((int)((Pass(speed) + Early) / Step), most);
        if (steps > 0)
            _due = Math.Min(_due - steps * Step, Step);
        return steps;
    }

    /// <summary>Whole milliseconds until the next one is due.</summary>
    public int Rest => (int)Math.Ceiling(Math.Max(0, Step - Early - Pass(1)) * 1000);

    /// <summary>A step was run before it was due: the next one comes later.</summary>
    public void MakeEarly() => _due -= Step;

    double Pass(double speed)
    {
        double now = _watch.Elapsed.TotalSeconds;
        _due += (now - _known) * speed;
        _known = now;
        return _due;
    }
}
