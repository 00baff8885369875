namespace Clankdown.Engine;

/// <summary>A mistake in the text of a robot, place, effect, sound or song; names file and line.</summary>
public sealed class RecipeError(string where, string what, Exception? cause = null) : PlainError($"{where}: {what}", cause)
{
    public string File { get; } = where.Split(':')[0];
}
