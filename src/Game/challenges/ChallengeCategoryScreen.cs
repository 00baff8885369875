namespace Clankdown.Game;

/// <summary>The kinds of challenges.</summary>
public sealed class ChallengeCategoryScreen : LaterScreen;
