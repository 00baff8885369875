namespace Clankdown.Engine;

/// <summary>Subscriptions to signals that are ended together.</summary>
public sealed class Hearing
{
    readonly List<Action> _ends = [];

    public void Add<T>(SignalBase<T> signal, T listener) where T : Delegate
    {
        signal.Listeners = (T)Delegate.Combine(signal.Listeners, listener);
        _ends.Add(() => signal.Listeners = (T?)Delegate.Remove(signal.Listeners, listener));
    }

    public void End()
    {
        foreach (Action end in _ends)
            end();
        _ends.Clear();
    }
}
