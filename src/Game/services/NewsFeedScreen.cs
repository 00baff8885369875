namespace Clankdown.Game;

/// <summary>News of the city.</summary>
public sealed partial class NewsFeedScreen : LaterScreen;
