namespace Clankdown.Engine;

/// <summary>An error whose message says all: nobody has to look into the code for it.</summary>
public abstract class PlainError(string message, Exception? cause = null) : FormatException(message, cause)
{
    /// <summary>An exception for the log: all of it, but one line if such an error is behind it.</summary>
    public static string Tell(Exception e) => Of(e)?.Message ?? e.ToString();

    /// <summary>The one behind an exception; null if the code itself is wrong.</summary>
    public static PlainError? Of(Exception e)
    {
        for (Exception? cause = e; cause != null; cause = cause.InnerException)
            if (cause is PlainError plain)
                return plain;
        return null;
    }
}
