namespace Clankdown.Game;

/// <summary>Gold points for sale.</summary>
public sealed class CoinsBuyScreen : LaterScreen;
