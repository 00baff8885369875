namespace Clankdown.Game;

/// <summary>Advice after lost fights.</summary>
public sealed class SmartSystemScreen : LaterScreen;
