namespace Clankdown.Compatibility;

/// <summary>Another name of the log.</summary>
public class QNPluginsLogs : Debug;
