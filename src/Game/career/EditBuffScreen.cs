namespace Clankdown.Game;

/// <summary>Buffs for one fight.</summary>
public sealed class EditBuffScreen : LaterScreen;
