using System.ComponentModel;
using System.Reflection;

namespace Clankdown.Compatibility;

/// <summary>Enum members by the text of their <see cref="DescriptionAttribute"/>.</summary>
public static class EnumUtils
{
    public static string GetDescription<T>(T enumValue) where T : struct, Enum => Description(enumValue) ?? "None";

    /// <summary>The first member so described, or the one that is 0.</summary>
    public static T FromDescription<T>(string description) where T : struct, Enum =>
        typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.GetCustomAttribute<DescriptionAttribute>()?.Description == description)
            .Select(field => (T)field.GetValue(null)!)
            .FirstOrDefault();

    internal static string? Description(Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description;
}
