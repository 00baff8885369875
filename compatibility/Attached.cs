using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Clankdown.Compatibility;

/// <summary>Values and events of older code for which the game itself has no place. Each is kept under the name of the member that asks.</summary>
static class Attached
{
    /// <summary>One for the whole game.</summary>
    public static ref T Value<T>(T usual = default!, [CallerMemberName] string name = "")
    {
        ref StrongBox<T>? box = ref CollectionsMarshal.GetValueRefOrAddDefault(App.State<Dictionary<string, StrongBox<T>>>(), name, out _);
        return ref (box ??= new(usual)).Value!;
    }

    /// <summary>One for each object; it goes with the object.</summary>
    public static T Get<T>(object owner, T usual = default!, [CallerMemberName] string name = "") =>
        All.TryGetValue(owner, out var values) && values.TryGetValue(name, out object? value) ? (T)value! : usual;

    public static void Set<T>(object owner, T value, [CallerMemberName] string name = "") => All.GetOrCreateValue(owner)[name] = value;

    static ConditionalWeakTable<object, Dictionary<string, object?>> All => App.State<ConditionalWeakTable<object, Dictionary<string, object?>>>();
}
