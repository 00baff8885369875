using System.Runtime.CompilerServices;

namespace Clankdown.Engine;

/// <summary>
/// A static event (observer pattern). The field is only its name: the listeners belong to the running game, and end with it.
/// <code>
/// public static readonly Signal&lt;int&gt; Earned = new();
/// Earned.Send(5);
/// </code>
/// Components listen with <see cref="Component.Hear"/>, others with <see cref="Hearing"/>, or with <c>Wallet.Earned.Listeners += ShowBalance</c>.
/// </summary>
public sealed class Signal : SignalBase<Action>
{
    public void Send() => Listeners?.Invoke();
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Send(T value) => Listeners?.Invoke(value);
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public void Send(T1 first, T2 second) => Listeners?.Invoke(first, second);
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public void Send(T1 first, T2 second, T3 third) => Listeners?.Invoke(first, second, third);
}

/// <summary>What signals have in common, whatever they carry.</summary>
public abstract class SignalBase<TListener> where TListener : Delegate
{
    /// <summary>Null if nobody listens.</summary>
    public ref TListener? Listeners
    {
        get
        {
            Kept all = App.State<Kept>();
            if (!all.TryGetValue(this, out StrongBox<TListener?>? mine))
                all.Add(this, mine = new());
            return ref mine.Value;
        }
    }

    sealed class Kept : Dictionary<SignalBase<TListener>, StrongBox<TListener?>>;
}
