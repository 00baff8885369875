namespace Clankdown.Game;

/// <summary>Another name of the log.</summary>
public class QNPluginsLogs : Debug;
