namespace Clankdown.Tools;

/// <summary>Checks all content, and names each mistake by file, line and field.</summary>
public static class CheckCommand
{
    public static IEnumerable<string> Run(string[] args)
    {
        DesignTables tables = new(ContentFolder.Shipped.Place);
        return [.. TableCheck.Find(tables), .. ReadingCheck.Find()];
    }
}
