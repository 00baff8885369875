namespace Clankdown.Engine;

/// <summary>An effect that lasts until it is disposed.</summary>
sealed class Scope(Action end) : IDisposable
{
    Action? _end = end;

    public void Dispose()
    {
        Action? end = _end;
        _end = null;
        end?.Invoke();
    }
}
