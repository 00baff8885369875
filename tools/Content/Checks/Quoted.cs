using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds the values of an attribute in an XML file, each with its place.</summary>
static partial class Quoted
{
    /// <summary>Finds the values without placeholders, such as "{icon}" or "$hue".</summary>
    public static IEnumerable<(string Place, string Value)> Find(string file, string attribute)
    {
        string text = WithUsual(ContentFolder.Shipped.Text(file) ?? "");
        foreach (Match found in Regex.Matches(text, $"\\s{attribute}=\"(?<value>[^\"{{}}$]+)\""))
            yield return ($"content/{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", found.Groups["value"].Value);
    }

    /// <summary>Finds the values with placeholders, such as "ui_{day}_text", as patterns.</summary>
    public static IEnumerable<(string Place, Regex Value)> FindBuilt(string file, string attribute)
    {
        string text = WithUsual(ContentFolder.Shipped.Text(file) ?? "");
        foreach (Match found in Regex.Matches(text, $"\\s{attribute}=\"(?<value>\\w+\\{{\\w+\\}}\\w*|\\{{\\w+\\}}\\w+)\""))
            yield return ($"content/{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", new($"^{Regex.Replace(found.Groups["value"].Value, @"\{\w+\}", ".+")}$"));
    }

    /// <summary>Replaces placeholders by their default values: "{look|steel}" by "steel".</summary>
    public static string WithUsual(string text) => Gap().Replace(text, "${usual}");

    [GeneratedRegex(@"\{\w+\|(?<usual>[^{}]*)\}")]
    private static partial Regex Gap();
}
