using System.Reflection;

namespace Clankdown.Engine;

/// <summary>The hooks of a component that are called in every step: its fixed update and its late update.</summary>
[Flags]
enum Hooks
{
    None,
    Start = 1,
    Step = 2,
    LateStep = 4,
}

/// <summary>Which of them each type of component overrides. Most have none, and cost nothing in a step.</summary>
sealed class HookTable
{
    readonly Dictionary<Type, Hooks> _known = [];

    public Hooks Of(Component component)
    {
        Type type = component.GetType();
        if (!_known.TryGetValue(type, out Hooks hooks))
            _known[type] = hooks = Find(type);
        return hooks;
    }

    static Hooks Find(Type type)
    {
        return Written(nameof(Component.OnStart), Hooks.Start)
            | Written(nameof(Component.OnStep), Hooks.Step)
            | Written(nameof(Component.OnLateStep), Hooks.LateStep);

        Hooks Written(string method, Hooks hook)
        {
            MethodInfo found = type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!;
            return found.DeclaringType == typeof(Component) ? Hooks.None : hook;
        }
    }
}
