namespace Clankdown.Compatibility;

/// <summary>Marks a message that rises and fades.</summary>
public sealed class FadingBubbleMsg : Component;
