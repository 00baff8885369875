namespace Clankdown.Engine;

/// <summary>A syntax error or another mistake in a file of the content folder. Its message says everything: no stack trace is needed.</summary>
/// <param name="where">File and line, if it has one: "content/songs/lose.txt:12".</param>
public sealed class ContentError(string where, string what, Exception? cause = null) : FormatException($"{where}: {what}", cause)
{
    public string Where { get; } = where;

    public string File => Where.Split(':')[0];

    /// <summary>An exception as the log shows it: in full, or just one line if such a mistake is behind it.</summary>
    public static string Tell(Exception e) => Of(e)?.Message ?? e.ToString();

    /// <summary>What is wrong, in one line.</summary>
    public static string Name(Exception e) => (Of(e) ?? e.GetBaseException()).Message;

    /// <summary>The mistake behind an exception; null if the code itself is wrong.</summary>
    public static ContentError? Of(Exception e)
    {
        for (Exception? cause = e; cause != null; cause = cause.InnerException)
            if (cause is ContentError mistake)
                return mistake;
        return null;
    }
}
