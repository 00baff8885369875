using System.Collections.Frozen;
using System.Reflection;

namespace Clankdown.Engine;

/// <summary>The only methods that content may call by name: those marked [ClipEvent] and [Press], collected once from the game's own code.</summary>
public static class Handlers
{
    /// <param name="Argument">What the method takes: a text, a number, or (null) nothing.</param>
    readonly record struct Handler(Action<Component, string> Call, Type? Argument);

    static readonly FrozenDictionary<(Type Component, string Name), Handler> ClipEvents = Collect<ClipEventAttribute>((method, _) => method.Name);
    static readonly FrozenDictionary<(Type Component, string Name), Handler> Presses = Collect<PressAttribute>((_, mark) => mark.Button);

    /// <summary>The handlers for clip events that a component of this type has, and what each takes: a text, a number, or (null) nothing.</summary>
    public static Dictionary<string, Type?> OfClips(Type component) =>
        ClipEvents.Where(known => known.Key.Component == component).ToDictionary(known => known.Key.Name, known => known.Value.Argument);

    /// <summary>The buttons that a component of this type answers.</summary>
    public static IEnumerable<string> OfButtons(Type component) => Presses.Keys.Where(known => known.Component == component).Select(known => known.Name);

    /// <summary>Calls the handlers of the event's name on the components of a node.</summary>
    internal static void Raise(Node node, string name, string text)
    {
        if (!Tell(node, ClipEvents, name, text))
            Log.Warning($"{node}: no component here handles the clip event {name}");
    }

    /// <summary>Calls the handler for the button of this name on the nearest component above; false if there is none.</summary>
    internal static bool Press(Node button)
    {
        for (Node? node = button; node != null; node = node.Parent)
            if (Tell(node, Presses, button.Name, button.Name))
                return true;
        return false;
    }

    /// <summary>Whether a press on this button would call a handler.</summary>
    internal static bool HasPress(Node button)
    {
        for (Node? node = button; node != null; node = node.Parent)
            foreach (Component component in node.Components)
                if (Presses.ContainsKey((component.GetType(), button.Name)))
                    return true;
        return false;
    }

    static bool Tell(Node node, FrozenDictionary<(Type, string), Handler> table, string name, string text)
    {
        bool found = false;
        for (int i = 0; i < node.Components.Length; i++)        // a handler may add some
        {
            Component component = node.Components[i];
            if (!component.Active || !table.TryGetValue((component.GetType(), name), out Handler handler))
                continue;

            found = true;
            try
            {
                handler.Call(component, text);
            }
            catch (Exception e)
            {
                Log.Failure(node, e);
            }
        }
        return found;
    }

    static FrozenDictionary<(Type, string), Handler> Collect<T>(Func<MethodInfo, T, string> name) where T : Attribute
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        Dictionary<(Type, string), Handler> table = [];
        foreach (Type type in OwnCode.Components)
            for (Type? declaring = type; declaring != typeof(Component) && declaring != null; declaring = declaring.BaseType)
                foreach (MethodInfo method in declaring.GetMethods(Own))
                    foreach (T mark in method.GetCustomAttributes<T>(false))
                        table.TryAdd((type, name(method, mark)), Bind(method));
        return table.ToFrozenDictionary();
    }

    static Handler Bind(MethodInfo method)
    {
        Type? argument = method.GetParameters() switch
        {
            [] => null,
            [var one] when one.ParameterType == typeof(string) || one.ParameterType == typeof(float) => one.ParameterType,
            _ => throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} must take nothing, a string or a float."),
        };
        string binder = argument == null ? nameof(Plain) : argument == typeof(float) ? nameof(WithNumber) : nameof(WithText);
        MethodInfo bind = typeof(Handlers).GetMethod(binder, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(method.DeclaringType!);
        return new((Action<Component, string>)bind.Invoke(null, [method])!, argument);
    }

    static Action<Component, string> Plain<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T>>();
        return (component, _) => call((T)component);
    }

    static Action<Component, string> WithText<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T, string>>();
        return (component, text) => call((T)component, text);
    }

    static Action<Component, string> WithNumber<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T, float>>();
        return (component, text) => call((T)component, Numeral.Read(text));
    }
}

/// <summary>Marks the handler of a button: it is called when the button of this name, below the component, is pressed. If it answers several, it can take the name.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class PressAttribute(string button) : Attribute
{
    public string Button => button;
}

/// <summary>Marks a method that clip events of its name call: with no argument, a string or a float.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ClipEventAttribute : Attribute;
