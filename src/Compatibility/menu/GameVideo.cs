namespace Clankdown.Compatibility;

/// <summary>A film as a page of its own.</summary>
public sealed class GameVideo : BaseScreen;
