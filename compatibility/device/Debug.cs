using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>The log of the live services and their clients. Development builds only.</summary>
public partial class Debug
{
    internal const string prefix = "QNLogs";
    const string Missing = "NotFound";

#if DEBUG
    public static bool DebugLogEnabled => true;
#else
    public static bool DebugLogEnabled => false;
#endif

    /// <summary>While the log is off, the text is not even built.</summary>
    public static void Log(DebugText text, [CallerMemberName] string method = "", [CallerFilePath] string file = "")
    {
        if (DebugLogEnabled)
            Print(Head(ClassName(file), method) + text.Take());
    }

    public static void Log(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "")
    {
        if (DebugLogEnabled)
            Print(Head(ClassName(file), method) + message);
    }

    /// <summary>Logs a message without the names of class and method.</summary>
    public static void Log(string? message, LogLevel level)
    {
        if (DebugLogEnabled)
            Print(message ?? "", level);
    }

    public static void LogException(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
        Log($"Exception:{exception.Message}", method, file);

    internal static string Head(string? className, string? methodName) =>
        $"{prefix}->{(string.IsNullOrEmpty(className) ? Missing : className)}->{(string.IsNullOrEmpty(methodName) ? Missing : methodName)}->>";

    /// <summary>A file is named after its type.</summary>
    static string ClassName(string file) => Path.GetFileName(file).Split('.')[0];

    internal static void Print(string line, LogLevel level = LogLevel.Info)
    {
        if (level <= LogLevel.Info)
            Engine.Log.Debug(line);
        else if (level == LogLevel.Warning)
            Engine.Log.Warning(line);
        else
            Engine.Log.Error(line);
    }
}

/// <summary>An interpolated string that is only built while the log is on.</summary>
[InterpolatedStringHandler]
public ref struct DebugText(int literalLength, int formattedCount, out bool isOn)
{
    DefaultInterpolatedStringHandler _text = (isOn = Debug.DebugLogEnabled) ? new(literalLength, formattedCount) : default;

    public void AppendLiteral(string text) => _text.AppendLiteral(text);

    public void AppendFormatted<T>(T value) => _text.AppendFormatted(value);

    public void AppendFormatted<T>(T value, string format) => _text.AppendFormatted(value, format);

    internal string Take() => _text.ToStringAndClear();
}
