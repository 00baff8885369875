namespace Clankdown.Engine;

/// <summary>A text as it came out in its room.</summary>
/// <param name="Size">The type size in pixels that it was set in.</param>
/// <param name="Signs">How many of its signs are typed already.</param>
/// <param name="Fits">False if it is too long even at its smallest.</param>
public readonly record struct FittedText(TextBlock Block, float Size, int Signs, bool Fits);
