namespace Clankdown.Engine;

/// <summary>Lines for whoever looks after the game, from any thread that belongs to one.</summary>
public static class Log
{
    /// <summary>Details for whoever looks for a fault. Players' logs leave them out, unless the game is started with --verbose.</summary>
    public static void Debug(string text) => Write(LogLevel.Debug, text);

    /// <summary>What happened. The log of a whole evening should fit on a page or two.</summary>
    public static void Info(string text) => Write(LogLevel.Info, text);

    /// <summary>For something that is missing; the game does without.</summary>
    public static void Warning(string text) => Write(LogLevel.Warning, text);

    /// <summary>For something that is broken and has to be repaired. A test fails on an error that it did not expect.</summary>
    public static void Error(string text) => Write(LogLevel.Error, text);

    static void Write(LogLevel level, string text) => Stage.Near?.Host.Log(level, text);
}
