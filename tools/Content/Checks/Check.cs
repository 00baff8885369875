namespace Clankdown.Tools;

/// <summary>Finds mistakes of one kind, and reports each with its file, line and field.</summary>
/// <param name="IsLast">Whether it only runs if the other checks have found nothing, as it would report their mistakes again.</param>
sealed record Check(Func<IEnumerable<string>> Find, bool IsLast = false)
{
    /// <summary>All lines of the text files in a folder.</summary>
    public static IEnumerable<TextLine> Lines(string folder, string remark = "#") =>
        ContentFolder.Shipped.List(folder).Select(name => ContentFolder.Shipped.File(name, ending => ending is ".txt" or ".band")).OfType<string>()
            .SelectMany(file => TextLine.Read(ContentFolder.Shipped, file, remark));
}
