namespace Clankdown.Art;

/// <summary>A mistake in a recipe. The message names file and line.</summary>
public sealed class RecipeException(string message) : FormatException(message);
