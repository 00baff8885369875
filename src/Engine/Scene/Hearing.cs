namespace Clankdown.Engine;

/// <summary>
/// Event subscriptions that are ended together (there is no event bus). An event is a delegate that its owner calls; it is named by its place:
/// <code>
/// _hearing.Add(() => ref Wallet.Earned, ShowBalance);
/// </code>
/// </summary>
public sealed class Hearing
{
    readonly List<Action> _ends = [];

    public delegate ref T? Event<T>() where T : Delegate;

    public void Add<T>(Event<T> of, T listener) where T : Delegate
    {
        of() = (T)Delegate.Combine(of(), listener);
        _ends.Add(() => of() = (T?)Delegate.Remove(of(), listener));
    }

    public void End()
    {
        foreach (Action end in _ends)
            end();
        _ends.Clear();
    }
}
