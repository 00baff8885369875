namespace Clankdown.Engine;

public enum LogLevel { Info, Warning, Error }
