using System.Numerics;
using System.Reflection;

namespace Clankdown.Engine;

/// <summary>
/// The only components that content may name, and the values it may set on them. Mistakes are thrown as a <see cref="FormatException"/>.
/// </summary>
public static class ComponentTable
{
    static readonly Dictionary<string, Type> Types = OwnCode.Components
        .Where(type => type.GetConstructor(Type.EmptyTypes) != null)
        .DistinctBy(type => type.Name)
        .ToDictionary(type => type.Name);

    public static Component Add(Node node, string name) =>
        Types.TryGetValue(name, out Type? type) ? node.Add((Component)Activator.CreateInstance(type)!) : throw new FormatException($"there is no component {name}");

    public static void Set(Component component, string property, string value)
    {
        PropertyInfo? found = component.GetType().GetProperty(property, BindingFlags.Instance | BindingFlags.Public);
        if (found?.SetMethod is not { IsPublic: true })
            throw new FormatException($"{component.GetType().Name} has no value {property}");

        found.SetValue(component, Parse(found.PropertyType, property, value));
    }

    /// <summary>Reads a text, a number, an enum member, "true", "false", or numbers separated by spaces.</summary>
    public static T Parse<T>(string field, string value) => (T)Parse(typeof(T), field, value);

    static object Parse(Type type, string field, string value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return value;
        if (type == typeof(bool))
            return bool.TryParse(value, out bool answer) ? answer : throw Wrong("is neither true nor false");
        if (type.IsEnum)
        {
            string[] names = type.GetEnumNames();
            return names.Contains(value) ? Enum.Parse(type, value) : throw Wrong($"is none of {string.Join(", ", names)}");
        }

        float[] numbers = [.. value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => Numeral.Read(field, number))];
        return numbers switch
        {
            [var x] when type == typeof(float) => x,
            [var x] when type == typeof(int) && x == (int)x => (int)x,
            [var x, var y] when type == typeof(Vector2) => new Vector2(x, y),
            [var x, var y, var z] when type == typeof(Vector3) => new Vector3(x, y, z),
            [var x, var y, var z, var w] when type == typeof(Vector4) => new Vector4(x, y, z, w),
            _ => throw Wrong($"is no {type.Name}"),
        };

        FormatException Wrong(string what) => new($"{field}: \"{value}\" {what}");
    }
}
