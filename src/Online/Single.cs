namespace Clankdown.Online;

/// <summary>Holds the one T of the running game: `It ??= new()` makes it on first use, `It = null` lets the next use make it anew.</summary>
public sealed class Single<T> where T : class
{
    T? _it;

    public static ref T? It => ref App.State<Single<T>>()._it;
}
