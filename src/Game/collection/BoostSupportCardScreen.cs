namespace Clankdown.Game;

/// <summary>Support cards that count twice for one fight.</summary>
public sealed class BoostSupportCardScreen : LaterScreen;
