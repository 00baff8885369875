namespace Clankdown.Game;

/// <summary>All cards that the player owns.</summary>
public sealed partial class DeckScreen : LaterScreen;
