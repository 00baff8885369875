using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Clankdown.Compatibility;

public static class QNGeneralExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? obj) => obj is not { Count: > 0 };

    /// <summary>The converted value, or the default if it cannot be converted.</summary>
    public static T? ConvertTo<T>(this object? value, T? defaultValue = default, CultureInfo? cultureInfo = null)
    {
        try
        {
            return (T?)Convert.ChangeType(value, typeof(T), cultureInfo ?? CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            Debug.Log($"SetCustomUserProperty->Exception:{e.Message}, Stacktrace:{e.StackTrace}");
            return defaultValue;
        }
    }
}
