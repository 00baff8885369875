using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>Another name of the log.</summary>
public class QNPluginsLogs : Debug;

/// <summary>A log whose lines name their source. Long messages are split into numbered pieces.</summary>
public static class Logger
{
    const int LongestLine = 1000;

    public static bool IsLogDisabled => !IsLogEnabled;
    public static ref bool IsLogEnabled => ref Attached.Value(Debug.DebugLogEnabled);

    public static void Log(string message, [CallerMemberName] string functionName = "", [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0) =>
        Print(message, functionName, className, lineNumber, LogLevel.Info, IsLogEnabled);
    public static void LogWarning(string message, [CallerMemberName] string functionName = "", [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0) =>
        Print(message, functionName, className, lineNumber, LogLevel.Warning, IsLogEnabled);
    public static void LogError(string message, [CallerMemberName] string functionName = "", [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0) =>
        Print(message, functionName, className, lineNumber, LogLevel.Error, IsLogEnabled);

    /// <summary>Logs a message even while the log is off.</summary>
    public static void LogEssential(string message, [CallerMemberName] string functionName = "", [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0) =>
        Print(message, functionName, className, lineNumber, LogLevel.Info, isOn: true);

    static void Print(string message, string function, string file, int line, LogLevel level, bool isOn)
    {
        foreach (string text in isOn ? Lines(message, function, Path.GetFileName(file).Split('.')[0], line) : [])
            Debug.Print(text, level);
    }

    /// <summary>The lines printed for a message: one, or a numbered line for each piece.</summary>
    public static IEnumerable<string> Lines(string message, string function, string className, int line)
    {
        if (message.Contains("{0}") || message.Contains("{1}") || message.Contains("{2}") || message.Contains("{3}"))
            return ["Message contains curly braces, please remove them from the message, message:" + message];

        string space = AppDomain.CurrentDomain.GetAssemblies().FirstOrDefault(part => part.GetType($"{part.GetName().Name}.{className}") != null)?.GetName().Name ?? "Unknown";
        string place = $"{space}.[{className}.{function}", header = $"[{place}:{line}]]";
        int length = LongestLine - header.Length;
        return message.Length <= length ? [$"[{place}]]\n{message}"] : message.Chunk(length).Select((piece, number) => $"{header}  [{number + 1}]\n{new string(piece)}");
    }
}

/// <summary>Older names for the log.</summary>
public static class LogNames
{
    extension(Debug)
    {
        public static bool IsEditor => false;
        public static void LogError(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") => Debug.LogError(exception.Message, method, file);
        public static void LogError(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") => Debug.Log($"Error:{message}", method, file);

        /// <summary>Placeholders without an argument stay empty.</summary>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogFormat(string format, params object?[] arguments) => Print(new StackFrame(1), format, arguments is [] ? [""] : arguments);

        [MethodImpl(MethodImplOptions.NoInlining)]
        public static void LogImportant(string format, params object?[] arguments) => Print(new StackFrame(1), format, arguments);

        /// <summary>Saves a server's reply for debugging, in development builds only. False after an error; true also if there was nothing to write.</summary>
        public static bool SaveServerResponse(string fileName, string data)
        {
            if (!Debug.DebugLogEnabled)
                return true;

            string path = Util.CombinePersistancePath($"Debug_Data/{fileName}");
            if (Directory.Exists(Util.CombinePersistancePath("Debug_Data")))
                Util.DeleteFileRegex(path);
            return Util.WriteFile($"{path}_{Util.GetTimeStampWithDate()}.txt", data);
        }
    }

    static void Print(StackFrame caller, string format, object?[] arguments)
    {
        if (!Debug.DebugLogEnabled)
            return;

        try
        {
            Debug.Print(Debug.Head(caller.GetMethod()?.DeclaringType?.Name, caller.GetMethod()?.Name) + string.Format(format, arguments));
        }
        catch (FormatException e)
        {
            Debug.Print($"{Debug.prefix}->Exception->{e.Message}");
        }
    }
}
