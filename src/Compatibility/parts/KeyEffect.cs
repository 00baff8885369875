namespace Clankdown.Compatibility;

/// <summary>Marks what lights up with a key.</summary>
public sealed class KeyEffect : Component;
