namespace Clankdown.Engine;

/// <summary>An exception whose message says everything: no stack trace is needed.</summary>
public abstract class PlainError(string message, Exception? cause = null) : FormatException(message, cause)
{
    /// <summary>An exception as the log shows it: in full, or just one line if such an error is behind it.</summary>
    public static string Tell(Exception e) => Of(e)?.Message ?? e.ToString();

    /// <summary>What is wrong, in one line.</summary>
    public static string Name(Exception e) => (Of(e) ?? e.GetBaseException()).Message;

    /// <summary>The plain error behind an exception; null if the code itself is wrong.</summary>
    public static PlainError? Of(Exception e)
    {
        for (Exception? cause = e; cause != null; cause = cause.InnerException)
            if (cause is PlainError plain)
                return plain;
        return null;
    }
}
