using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>The values of one attribute in an XML file, each with its place.</summary>
static class Quoted
{
    /// <summary>Those that are put together from others are left out: "{icon}", "$hue".</summary>
    public static IEnumerable<(string Place, string Value)> Find(string file, string attribute) => Find(file, attribute, "(?<value>[^\"{}$]+)");

    /// <summary>What stands there if whoever uses the part gives nothing else: "steel" in "{look|steel}".</summary>
    public static IEnumerable<(string Place, string Value)> FindUsual(string file, string attribute) => Find(file, attribute, @"\{\w+\|(?<value>[^""{}$]+)\}");

    static IEnumerable<(string Place, string Value)> Find(string file, string attribute, string value)
    {
        string text = ContentFolder.Shipped.Text(file) ?? "";
        foreach (Match found in Regex.Matches(text, $"\\s{attribute}=\"{value}\""))
            yield return ($"content/{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", found.Groups["value"].Value);
    }
}
