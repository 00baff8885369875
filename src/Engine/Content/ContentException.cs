namespace Clankdown.Engine;

/// <summary>A mistake in a line of a content file.</summary>
/// <param name="file">Below content/; null: the one being read.</param>
sealed class ContentException(int line, string message, string? file = null) : FormatException(message)
{
    public int Line => line;

    public string? File => file;
}
