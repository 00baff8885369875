namespace Clankdown.Engine;

/// <summary>A mistake in the text of a robot, place, effect, sound or song; names file and line.</summary>
public sealed class RecipeError(string where, string what, Exception? cause = null) : FormatException($"{where}: {what}", cause)
{
    /// <summary>The one behind an exception, if a mistake in content is the reason: its message is all that helps then.</summary>
    public static RecipeError? Behind(Exception? e) => e is null or RecipeError ? (RecipeError?)e : Behind(e.InnerException);
}
