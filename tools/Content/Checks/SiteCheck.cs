using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Tools;

/// <summary>Checks the page of the game's own small site. Browsers skip what they do not know, so nobody else says that a word is mistyped.</summary>
static partial class SiteCheck
{
    const string File = "services/page.html";

    static readonly string[] Gaps = ["{heading}", "{notes}"];

    static readonly HashSet<string> Tags = [.. "a article body br div footer h1 h2 h3 head header html img li main meta nav p section span style title ul".Split(' ')];

    /// <summary>What the page shows: each has its own line in the style sheet.</summary>
    static readonly string[] Styled = ["body", "main", "h1", "article", "h2"];

    static readonly HashSet<string> Properties =
    [
        .. ("align-items background border border-bottom border-left border-radius border-right border-top bottom box-shadow color content display flex flex-wrap float font font-family "
            + "font-size font-style font-weight gap grid height justify-content left letter-spacing line-height list-style margin margin-bottom margin-left margin-right margin-top "
            + "max-height max-width min-height min-width opacity overflow padding padding-bottom padding-left padding-right padding-top position right text-align text-decoration "
            + "text-shadow text-transform top transform transition white-space width z-index").Split(' '),
    ];

    /// <summary>The page is also valid XML, so that a tag without its end is found.</summary>
    public static string[] Find()
    {
        try
        {
            string text = ContentFolder.Shipped.Text(File) ?? "";
            XDocument page = XDocument.Parse(text, LoadOptions.SetLineInfo);
            return
            [
                .. Gaps.Where(gap => !page.Root!.Value.Contains(gap, StringComparison.Ordinal)).Select(gap => $"content/{File}:1: nothing says where {gap} stands"),
                .. page.Descendants().Where(tag => !Tags.Contains(tag.Name.LocalName)).Select(tag => $"content/{File}:{((IXmlLineInfo)tag).LineNumber}: there is no tag <{tag.Name}>"),
                .. Styled.Where(tag => !text.Contains($"\n  {tag} {{")).Select(tag => $"content/{File}:1: the style sheet has no line for {tag}"),
                .. text.Split('\n').Index().SelectMany(line => Property().Matches(line.Item).Select(word => word.Value).Where(word => !Properties.Contains(word))
                    .Select(word => $"content/{File}:{line.Index + 1}: \"{word}\" is no property of a style (if it is one, add it in SiteCheck.cs)")),
            ];
        }
        catch (XmlException e)
        {
            return [$"content/{File}:{e.LineNumber}: {e.Message}"];
        }
    }

    /// <summary>What stands before a colon, in the braces of a style.</summary>
    [GeneratedRegex(@"(?<=\{[^}]*[;{]\s*)[^\s;:{}]+(?=\s*:)")]
    private static partial Regex Property();
}
