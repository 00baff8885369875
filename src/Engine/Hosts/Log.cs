namespace Clankdown.Engine;

public static class Log
{
    public static void Info(string text) => App.Current.Host.Log(LogLevel.Info, text);
    public static void Warning(string text) => App.Current.Host.Log(LogLevel.Warning, text);
    public static void Error(string text) => App.Current.Host.Log(LogLevel.Error, text);
}
