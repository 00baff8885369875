namespace Clankdown.Compatibility;

/// <summary>Marks something that lights up with a key.</summary>
public sealed class KeyEffect : Component;
