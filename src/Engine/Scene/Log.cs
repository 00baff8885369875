namespace Clankdown.Engine;

/// <summary>Lines for whoever looks after the game, from any thread that belongs to one.</summary>
public static class Log
{
    /// <summary>What happened.</summary>
    public static void Info(string text) => Write(LogLevel.Info, text);

    /// <summary>Something is missing; the game does without.</summary>
    public static void Warning(string text) => Write(LogLevel.Warning, text);

    /// <summary>Something is broken and wants mending. A test fails on one that it did not expect.</summary>
    public static void Error(string text) => Write(LogLevel.Error, text);

    static void Write(LogLevel level, string text) => Stage.Near?.Host.Log(level, text);
}
