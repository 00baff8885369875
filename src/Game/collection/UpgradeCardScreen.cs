namespace Clankdown.Game;

/// <summary>The workbench of one robot.</summary>
public sealed class UpgradeCardScreen : LaterScreen;
