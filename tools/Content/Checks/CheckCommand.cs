namespace Clankdown.Tools;

/// <summary>Checks all content, and names each mistake by file, line and field.</summary>
public static class CheckCommand
{
    public static IEnumerable<string> Run(string[] args)
    {
        string content = ContentFolder.Shipped.Place;
        DesignTables tables = new(content);
        HashSet<string> mistakes =
        [
            .. TableCheck.Find(tables), .. TextCheck.Find(content, tables), .. JsonCheck.Find(content),
            .. RecipeCheck.Find(ContentFolder.Shipped), .. DrawingCheck.Find(), .. SoundNameCheck.Find(tables), .. SpecialSoundCheck.Find(tables),
        ];
        if (mistakes.Count == 0)
            mistakes.UnionWith(WriteCommand.FindOutdated(tables));
        if (mistakes.Count == 0)
            mistakes.UnionWith(ReadingCheck.Find());        // the game reads what is made from all that
        if (mistakes.Count == 0)
            Console.WriteLine("All content is fine.");
        return mistakes;
    }
}
