namespace Clankdown.Tools;

/// <summary>Checks that the pictures, texts and models in layouts and scenes exist.</summary>
static class XmlCheck
{
    public static IEnumerable<string> Find()
    {
        using App app = new(new HeadlessHost());
        string[] texts = [.. Content.Load<DataFile>("texts/English")!.Rows.Select(text => text["key"])];
        foreach (string file in ((string[])["screens", "scenes"]).SelectMany(ContentFolder.Shipped.List)
            .Select(name => ContentFolder.Shipped.File(name, ending => ending == ".xml")).OfType<string>())
        {
            foreach (var (place, name) in Quoted.Find(file, "sprite").Concat(Quoted.Find(file, "icon")))
                if (!SpriteTable.Current.Has(name))
                    yield return $"{place}: there is no picture \"{name}\"";
            foreach (var (place, term) in Quoted.FindBuilt(file, "text"))
                if (!texts.Any(term.IsMatch))
                    yield return $"{place}: no text has a name like \"{$"{term}".Trim('^', '$').Replace(".+", "…")}\"";
            foreach (var (place, name) in Quoted.Find(file, "Path"))
                if (ContentFolder.Shipped.File(name, _ => true) == null && ContentFolder.Shipped.List(name).Count == 0)
                    yield return $"{place}: there is no file \"{name}\"";
        }
    }
}
