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

/// <summary>Which of them a type overrides. Most have none, and cost nothing in a step.</summary>
static class HooksOf<T> where T : Component
{
    public static readonly Hooks Used = Written(nameof(Component.OnStart), Hooks.Start)
        | Written(nameof(Component.OnStep), Hooks.Step)
        | Written(nameof(Component.OnLateStep), Hooks.LateStep);

    static Hooks Written(string method, Hooks hook)
    {
        MethodInfo found = typeof(T).GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!;
        return found.DeclaringType == typeof(Component) ? Hooks.None : hook;
    }
}
