namespace Clankdown.Engine;

/// <summary>The log. Can be written from any thread that belongs to a game.</summary>
public static class Log
{
    /// <summary>Details for debugging. Players' logs leave them out unless the game is started with --verbose.</summary>
    public static void Debug(string text) => Write(LogLevel.Debug, text);

    /// <summary>What happened. The log of a whole evening should fit on a page or two.</summary>
    public static void Info(string text) => Write(LogLevel.Info, text);

    /// <summary>Something is missing, and the game goes on without it.</summary>
    public static void Warning(string text) => Write(LogLevel.Warning, text);

    /// <summary>Something is broken and has to be repaired. A test fails on an error that it did not expect.</summary>
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>The same with the node that has failed.</summary>
    internal static void Failure(Node? where, Exception e) => Failure(where == null ? "" : $"{where}: ", e);

    /// <summary>A part of the game has failed, and the rest goes on. A mistake in a file is logged in one line; a fault in the code writes a crash report.</summary>
    /// <param name="part">What stands before the message.</param>
    public static void Failure(string part, Exception e)
    {
        if (ContentError.Of(e) is { } mistake)
            Error(part + mistake.Message);
        else
            App.Near?.Host.Report(part, e);
    }

    static void Write(LogLevel level, string text) => App.Near?.Host.Log(level, text);
}

/// <summary>Log levels, the least important first.</summary>
public enum LogLevel { Debug, Info, Warning, Error }
