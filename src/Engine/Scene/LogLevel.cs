namespace Clankdown.Engine;

/// <summary>Log levels, the least important first.</summary>
public enum LogLevel { Debug, Info, Warning, Error }
