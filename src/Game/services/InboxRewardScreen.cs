namespace Clankdown.Game;

/// <summary>Parcels for the player.</summary>
public sealed class InboxRewardScreen : LaterScreen;
