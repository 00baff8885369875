using System.Reflection;

namespace Clankdown.Engine;

/// <summary>The game's own assemblies, the only code that content can reach.</summary>
static class OwnCode
{
    const string Name = "Clankdown";

    /// <summary>All component types that layouts and scenes can name.</summary>
    public static IEnumerable<Type> Components => Assemblies()
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters);

    static HashSet<Assembly> Assemblies()
    {
        HashSet<Assembly> found = [];
        Queue<Assembly> open = new(AppDomain.CurrentDomain.GetAssemblies().Where(a => Is(a.GetName())));
        while (open.TryDequeue(out Assembly? next))
            if (found.Add(next))
                foreach (AssemblyName used in next.GetReferencedAssemblies().Where(Is))
                    open.Enqueue(Assembly.Load(used));
        return found;
    }

    static bool Is(AssemblyName name) => name.Name == Name || name.Name!.StartsWith(Name + ".", StringComparison.Ordinal);
}
