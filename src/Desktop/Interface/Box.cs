namespace Clankdown.Desktop.Interface;

/// <summary>A box in pixels, y down.</summary>
readonly record struct Box(float X, float Y, float Width, float Height);
