namespace Clankdown.Compatibility;

/// <summary>The singletons of older code: `It ??= new()` makes its T on first use, `It = null` lets the next use make a new one.</summary>
sealed class Single<T> where T : class
{
    T? _it;

    public static ref T? It => ref App.State<Single<T>>()._it;
}
