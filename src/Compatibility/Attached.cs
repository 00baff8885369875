using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>Values that older code hangs on one of the game's objects, which has no room for them itself. They go with the object.</summary>
static class Attached
{
    public static T Get<T>(object owner, T usual, [CallerMemberName] string name = "") =>
        All.TryGetValue(owner, out var values) && values.TryGetValue(name, out object? value) ? (T)value! : usual;

    public static void Set<T>(object owner, T value, [CallerMemberName] string name = "") => All.GetOrCreateValue(owner)[name] = value;

    static ConditionalWeakTable<object, Dictionary<string, object?>> All => App.State<ConditionalWeakTable<object, Dictionary<string, object?>>>();
}
