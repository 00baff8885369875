namespace Clankdown.Game;

/// <summary>Marks what lights up with a key.</summary>
public sealed class KeyEffect : Component;
