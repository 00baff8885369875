namespace Clankdown.Engine;

/// <summary>A coroutine: work that goes on over several steps, with waits in between.</summary>
public sealed class Routine
{
    IEnumerator<Wait>? _steps;
    bool _moving;

    internal Routine(IEnumerable<Wait> steps) => _steps = steps.GetEnumerator();

    /// <summary>Whether the coroutine has ended, was stopped, failed or lost its component.</summary>
    public bool Done => _steps == null;

    public void Stop()
    {
        IEnumerator<Wait>? steps = _steps;
        _steps = null;
        if (!_moving)
            steps?.Dispose();
    }

    /// <summary>Runs up to the next wait; null at the end.</summary>
    internal Wait? Move()
    {
        if (_steps is not { } steps)
            return null;

        _moving = true;
        bool waits = false;
        try
        {
            waits = steps.MoveNext();
        }
        finally
        {
            _moving = false;
            if (!waits || Done)     // it may have stopped itself on the way
            {
                _steps = null;
                steps.Dispose();
            }
        }
        return Done ? null : steps.Current;
    }
}
