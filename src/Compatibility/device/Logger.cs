using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>A log whose lines name their source. Long messages are split into numbered pieces.</summary>
public static class Logger
{
    const int LongestLine = 1000;
    const string Braces = "Message contains curly braces, please remove them from the message, message:";

    public static bool IsLogDisabled => !IsLogEnabled;
    public static ref bool IsLogEnabled => ref Attached.Value<bool>(Debug.DebugLogEnabled);

    public static void Log(string message, [CallerMemberName] string functionName = "",
        [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (IsLogEnabled)
            Print(message, functionName, className, lineNumber, LogLevel.Info);
    }

    /// <summary>Logs a message even while the log is off.</summary>
    public static void LogEssential(string message, [CallerMemberName] string functionName = "",
        [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0) =>
        Print(message, functionName, className, lineNumber, LogLevel.Info);

    public static void LogWarning(string message, [CallerMemberName] string functionName = "",
        [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (IsLogEnabled)
            Print(message, functionName, className, lineNumber, LogLevel.Warning);
    }

    public static void LogError(string message, [CallerMemberName] string functionName = "",
        [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (IsLogEnabled)
            Print(message, functionName, className, lineNumber, LogLevel.Error);
    }

    static void Print(string message, string function, string file, int line, LogLevel level)
    {
        foreach (string text in Lines(message, function, GetClassName(file), line))
            Debug.Print(text, level);
    }

    /// <summary>The lines printed for a message: one, or a numbered line for each piece.</summary>
    public static IEnumerable<string> Lines(string message, string function, string className, int line)
    {
        if (message.Contains("{0}") || message.Contains("{1}") || message.Contains("{2}") || message.Contains("{3}"))
            return [Braces + message];

        string place = $"{GetNamespaceName(className)}.[{className}.{function}";
        string header = $"[{place}:{line}]]";
        int length = LongestLine - header.Length;
        return message.Length <= length
            ? [$"[{place}]]\n{message}"]
            : message.Chunk(length).Select((piece, number) => $"{header}  [{number + 1}]\n{new string(piece)}");
    }

    static string GetClassName(string file) => Path.GetFileName(file).Split('.')[0];

    static string GetNamespaceName(string className) =>
        AppDomain.CurrentDomain.GetAssemblies().FirstOrDefault(part => part.GetType($"{part.GetName().Name}.{className}") != null)?.GetName().Name ?? "Unknown";
}

/// <summary>Another name of the log.</summary>
public class QNPluginsLogs : Debug;
