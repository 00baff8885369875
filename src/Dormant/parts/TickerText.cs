namespace Clankdown.Game;

/// <summary>Marks a text that runs along.</summary>
public sealed class TickerText : Component;
