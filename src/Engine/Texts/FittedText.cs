namespace Clankdown.Engine;

/// <summary>A text fitted into its box: set smaller if it is too long, never cut off with an ellipsis.</summary>
/// <param name="Size">The font size in pixels that it was set in.</param>
/// <param name="Signs">How many characters are typed out already.</param>
/// <param name="Fits">False if it is too long even at its smallest size (text overflow).</param>
public readonly record struct FittedText(TextBlock Block, float Size, int Signs, bool Fits);
