using System.ComponentModel;
using System.Reflection;

namespace Clankdown.Game;

/// <summary>Enum members by the text of their <see cref="DescriptionAttribute"/>.</summary>
public static class EnumUtils
{
    internal static string? Description(Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description;
}
