namespace Clankdown.Engine;

/// <summary>A mistake in the text of a robot, place, effect, sound or song; names file and line.</summary>
public sealed class RecipeError(string where, string what, Exception? cause = null) : FormatException($"{where}: {what}", cause)
{
    /// <summary>An exception for the log: all of it, but one line if a mistake in content is behind it.</summary>
    public static string Tell(Exception e)
    {
        for (Exception? cause = e; cause != null; cause = cause.InnerException)
            if (cause is RecipeError)
                return cause.Message;
        return e.ToString();
    }
}
