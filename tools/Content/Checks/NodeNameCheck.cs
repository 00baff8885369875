using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// Finds names in layouts that neither the code nor another layout looks for: they were mistyped, and the search for the right name
/// fails, often only when a rare page opens. The same for gaps that nothing fills.
/// </summary>
static partial class NodeNameCheck
{
    public static IEnumerable<string> Find()
    {
        ContentFolder content = ContentFolder.Shipped;
        string[] files = [.. ((string[])["screens", "scenes"]).SelectMany(content.List).Select(name => content.File(name, ending => ending == ".xml")).OfType<string>()];
        AskedNames asked = new(content);
        HashSet<string> shown = [.. files.SelectMany(file => Quoted.Find(file, "shows")).Select(name => name.Value),
            .. TextLine.Read(content, "screens/pages.txt", "//").SelectMany(line => line.Words).SelectMany(word => word.Split('/'))];
        foreach (string file in files)
            foreach (var (place, name) in Quoted.Find(file, "name"))
                if (!shown.Contains(name) && !asked.IsNode(name) && !int.TryParse(name, out _) && name != Path.GetFileNameWithoutExtension(file))
                    yield return $"{place}: nobody looks for \"{name}\": it is mistyped, or needs no name";

        HashSet<string> given = [.. shown, .. files.SelectMany(file => Given().Matches(content.Text(file) ?? "")).Select(value => value.Groups["name"].Value)];
        foreach (string file in files)
            foreach (TextLine line in TextLine.Read(content, file, "<!--"))
                foreach (Match gap in Gap().Matches(line.Text).Where(gap => !given.Contains(gap.Groups["name"].Value)))
                    yield return $"{line.Where}: nobody fills {gap.Value}";
    }

    [GeneratedRegex(@"\s(?<name>[\w-]+)=""")]
    private static partial Regex Given();

    [GeneratedRegex(@"\{(?<name>\w+)\}")]
    private static partial Regex Gap();
}
