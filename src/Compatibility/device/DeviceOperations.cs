using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>Older operations on the player's machine.</summary>
public static class DeviceOperations
{
    extension(Logger)
    {
        public static void LogWarning(string message, [CallerMemberName] string functionName = "",
            [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0)
        {
            if (Logger.IsLogEnabled)
                Logger.Print(message, functionName, className, lineNumber, LogLevel.Warning);
        }

        public static void LogError(string message, [CallerMemberName] string functionName = "",
            [CallerFilePath] string className = "", [CallerLineNumber] int lineNumber = 0)
        {
            if (Logger.IsLogEnabled)
                Logger.Print(message, functionName, className, lineNumber, LogLevel.Error);
        }
    }
}
