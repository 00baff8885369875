namespace Clankdown.Engine;

/// <summary>A syntax error or another mistake in a file of the content folder.</summary>
/// <param name="where">File and line, if it has one: "content/songs/lose.txt:12".</param>
public sealed class RecipeError(string where, string what, Exception? cause = null) : PlainError($"{where}: {what}", cause)
{
    public string Where { get; } = where;

    public string What { get; } = what;

    public string File => Where.Split(':')[0];
}
