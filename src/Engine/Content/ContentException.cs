namespace Clankdown.Engine;

/// <summary>A mistake in a line of a content file.</summary>
/// <param name="file">Below content/; null: the one being read.</param>
sealed class ContentException(int line, string message, string? file = null) : FormatException(message)
{
    /// <summary>Takes over the message of an exception thrown by a reader.</summary>
    public ContentException(int line, Exception e) : this(line, e is IndexOutOfRangeException ? "a word is missing" : e.Message) { }

    public int Line => line;

    public string? File => file;

    /// <summary>The text that was read is wrong, not the program.</summary>
    public static bool IsMistake(Exception e) => e is FormatException or IndexOutOfRangeException or KeyNotFoundException;
}
