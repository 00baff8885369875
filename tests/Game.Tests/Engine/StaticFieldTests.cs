using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Clankdown.Tests;

/// <summary>Dropping the running game and making another must be a restart: nothing may live on in static fields.</summary>
public sealed class StaticFieldTests : EngineTest
{
    /// <summary>The engine's own way to the running game.</summary>
    static readonly string[] Allowed = ["App._current"];

    static readonly Assembly[] Assemblies = [typeof(App).Assembly, typeof(Boot).Assembly,
        typeof(TagTeamController).Assembly, Assembly.Load("Clankdown.Art")];

    static IEnumerable<FieldInfo> Fields =>
        from type in Assemblies.SelectMany(a => a.GetTypes())
        where !type.Name.StartsWith('<') && type.DeclaringType?.Name.StartsWith('<') != true
        from found in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !found.IsLiteral && !Allowed.Contains(Name(found))
        select found;

    static string Name(FieldInfo field) => $"{field.DeclaringType!.Name}.{field.Name}";

    [Fact]
    public void All_static_fields_are_readonly() => Assert.Empty(Fields.Where(f => !f.IsInitOnly).Select(Name));

    [Fact]
    public void No_static_list_changes_while_a_game_runs()
    {
        FieldInfo[] lists = [.. Fields.Where(f => !f.DeclaringType!.ContainsGenericParameters
            && typeof(IEnumerable).IsAssignableFrom(f.FieldType) && f.FieldType != typeof(string))];
        foreach (Type type in lists.Select(f => f.DeclaringType!).Distinct())
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        Dictionary<string, int> before = lists.ToDictionary(Name, Print);
        Boot.Start(App);
        Run(300);
        App.Step(new(Keys: [Key.Space]));       // leaves the title
        Run(300);
        Assert.Equal(before, lists.ToDictionary(Name, Print));
    }

    static int Print(FieldInfo list)
    {
        HashCode print = new();
        foreach (object? item in (IEnumerable)list.GetValue(null)!)
            print.Add(item);
        return print.ToHashCode();
    }
}
