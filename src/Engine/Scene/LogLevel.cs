namespace Clankdown.Engine;

public enum LogLevel { Debug, Info, Warning, Error }
