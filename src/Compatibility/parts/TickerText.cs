namespace Clankdown.Compatibility;

/// <summary>Marks a text that runs along.</summary>
public sealed class TickerText : Component;
