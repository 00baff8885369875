namespace Clankdown.Game;

/// <summary>Crates, robots, support cards and synergies for sale.</summary>
public sealed partial class ShopScreen : LaterScreen;
