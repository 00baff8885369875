using System.Globalization;
using System.Reflection;

namespace Clankdown.Engine;

/// <summary>The closed table of operations that content may name.</summary>
public static class Handlers
{
    static readonly Dictionary<(Type, string), Action<Component, string>> Table = Collect();

    static Dictionary<(Type, string), Action<Component, string>> Collect()
    {
        Dictionary<(Type, string), Action<Component, string>> table = [];
        foreach (Type type in AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetReferencedAssemblies().Any(r => r.Name == "Clankdown.Engine")).SelectMany(a => a.GetTypes()).Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract))
            foreach (MethodInfo m in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(m => m.IsDefined(typeof(ClipEventAttribute))))
                table[(type, m.Name)] = m.GetParameters() is [var p]
                    ? p.ParameterType == typeof(float) ? (c, s) => m.Invoke(c, [float.Parse(s, CultureInfo.InvariantCulture)]) : (c, s) => m.Invoke(c, [s])
                    : (c, _) => m.Invoke(c, null);
        return table;
    }

    internal static void Call(Node node, ClipEvent e)
    {
        bool found = false;
        foreach (Component c in node.Components.ToArray())
            if (c.Enabled && Table.TryGetValue((c.GetType(), e.Name), out var call)) { found = true; call(c, e.Text); }
        if (!found) App.Current.Host.Log(LogLevel.Warning, $"no handler {e.Name} on {node.Name}");
    }
}
