using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>The values of one attribute in an XML file, each with its place.</summary>
static partial class Quoted
{
    /// <summary>Those that are put together from others are left out: "{icon}", "$hue".</summary>
    public static IEnumerable<(string Place, string Value)> Find(string file, string attribute)
    {
        string text = WithUsual(ContentFolder.Shipped.Text(file) ?? "");
        foreach (Match found in Regex.Matches(text, $"\\s{attribute}=\"(?<value>[^\"{{}}$]+)\""))
            yield return ($"content/{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", found.Groups["value"].Value);
    }

    /// <summary>Those that are put together, "ui_{day}_text", as patterns.</summary>
    public static IEnumerable<(string Place, Regex Value)> FindBuilt(string file, string attribute)
    {
        string text = WithUsual(ContentFolder.Shipped.Text(file) ?? "");
        foreach (Match found in Regex.Matches(text, $"\\s{attribute}=\"(?<value>\\w+\\{{\\w+\\}}\\w*|\\{{\\w+\\}}\\w+)\""))
            yield return ($"content/{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", new($"^{Regex.Replace(found.Groups["value"].Value, @"\{\w+\}", ".+")}$"));
    }

    /// <summary>A part as it is if its user gives nothing: "steel" stands in place of "{look|steel}".</summary>
    public static string WithUsual(string text) => Gap().Replace(text, "${usual}");

    [GeneratedRegex(@"\{\w+\|(?<usual>[^{}]*)\}")]
    private static partial Regex Gap();
}
