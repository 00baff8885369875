namespace Clankdown.Game;

/// <summary>News of the city.</summary>
public sealed class NewsFeedScreen : LaterScreen;
