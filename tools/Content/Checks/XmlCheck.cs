using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Tools;

/// <summary>Checks what the readers of screens and scenes pass over: signs between the elements, and pictures and models that do not exist.</summary>
static class XmlCheck
{
    public static IEnumerable<string> Find(DesignTables tables)
    {
        using App app = new(new HeadlessHost());
        string[] texts = [.. tables["texts/English"].Select(text => text["key"])];
        foreach (string file in ((string[])["screens", "scenes"]).SelectMany(ContentFolder.Shipped.List)
            .Select(name => ContentFolder.Shipped.File(name, ending => ending == ".xml")).OfType<string>())
        {
            foreach (XText text in Read(file).Where(text => !string.IsNullOrWhiteSpace(text.Value)))
                yield return $"content/{file}:{((IXmlLineInfo)text).LineNumber}: \"{text.Value.Trim()}\" stands between the elements";
            foreach (var (place, name) in Quoted.Find(file, "sprite").Concat(Quoted.Find(file, "icon")))
                if (!SpriteTable.Current.Has(name))
                    yield return $"{place}: there is no picture \"{name}\"";
            foreach (var (place, name) in Quoted.Find(file, "path").GroupBy(page => page.Value).Where(pages => pages.Key.StartsWith("screens/", StringComparison.Ordinal)).SelectMany(pages => pages.Skip(1)))
                yield return $"{place}: {name} stands there twice";
            foreach (var (place, term) in Quoted.FindBuilt(file, "text"))
                if (!texts.Any(term.IsMatch))
                    yield return $"{place}: no text has a name like \"{$"{term}".Trim('^', '$').Replace(".+", "…")}\"";
            foreach (var (place, name) in Quoted.Find(file, "Path"))
                if (ContentFolder.Shipped.File(name, _ => true) == null && ContentFolder.Shipped.List(name).Count == 0)
                    yield return $"{place}: there is no file \"{name}\"";
        }
    }

    /// <summary>The check that builds the file reports invalid XML.</summary>
    static XText[] Read(string file)
    {
        try
        {
            return [.. XDocument.Parse(ContentFolder.Shipped.Text(file) ?? "", LoadOptions.SetLineInfo).DescendantNodes().OfType<XText>()];
        }
        catch (XmlException)
        {
            return [];
        }
    }
}
