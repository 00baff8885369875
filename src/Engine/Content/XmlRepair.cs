using System.Text;
using System.Text.RegularExpressions;

namespace Clankdown.Engine;

/// <summary>
/// Repairs XML with typos: closes what was left open and drops tags that cannot be read. A typo then costs one element, not the whole screen.
/// All lines keep their numbers.
/// </summary>
static partial class XmlRepair
{
    public static string Mend(string text)
    {
        text = SwappedEnd().Replace(text, "</${name}>");
        StringBuilder mended = new();
        Stack<string> open = [];
        string root = RootOf(text);
        for (int at = 0; at < text.Length;)
        {
            string part = PartAt(text, at);
            at += part.Length;
            string said = Read(part, open, root);
            mended.Append(said).Append('\n', part.Count('\n') - said.Count('\n'));
        }
        return mended.Append(string.Concat(open.Select(name => $"</{name}>"))).ToString();
    }

    /// <summary>The root element, unless its own tag is damaged: then only its end tag tells the name.</summary>
    static string RootOf(string text)
    {
        string[] ended = [.. End().Matches(text).Select(tag => tag.Groups["name"].Value)];
        Match first = Begin().Match(text);
        string name = first.Success ? first.Groups["name"].Value : "screen";
        bool isWhole = ended.Contains(name) || first.Success && PartAt(text, first.Index).EndsWith("/>", StringComparison.Ordinal);     // nothing follows it in a root
        return isWhole && ended is [.., var last] && Begin().Matches(text).All(tag => tag.Groups["name"].Value != last) ? last : name;
    }

    /// <summary>A comment, a tag, or the text between two tags. A tag that is never closed ends where the next one begins.</summary>
    static string PartAt(string text, int at)
    {
        int next = text.IndexOf('<', at + 1) is >= 0 and var begins ? begins : text.Length;
        if (text[at] != '<')
            return text[at..next];

        bool isRemark = text.AsSpan(at).StartsWith("<!--");
        int end = isRemark ? text.IndexOf("-->", at, StringComparison.Ordinal) + 2 : text.IndexOf('>', at);
        return end > at && (isRemark || end < next) ? text[at..(end + 1)] : text[at..next];
    }

    /// <summary>What this part of the text should have been.</summary>
    static string Read(string part, Stack<string> open, string root)
    {
        if (End().Match(part) is { Success: true, Index: 0 } end)
            return Close(end.Groups["name"].Value, open);
        if (Begin().Match(part) is not { Success: true, Index: 0 } begin)
            return "";          // remarks, and signs between the tags

        string name = begin.Groups["name"].Value;
        string first = open.Count == 0 && name != root ? $"<{root}>" : "";
        if (first != "")
            open.Push(root);
        string values = string.Concat(Value().Matches(part).DistinctBy(value => value.Groups["name"].Value).Select(value => $" {value.Value}"));
        if (part.EndsWith("/>", StringComparison.Ordinal))
            return $"{first}<{name}{values}/>";

        open.Push(name);
        return $"{first}<{name}{values}>";
    }

    /// <summary>Closes everything down to this element. An end tag that matches nothing was mistyped, and closes the innermost one. The root stays open.</summary>
    static string Close(string name, Stack<string> open)
    {
        StringBuilder closed = new();
        bool isKnown = open.Contains(name);
        while (open.Count > 1)
        {
            string last = open.Pop();
            closed.Append($"</{last}>");
            if (!isKnown || last == name)
                break;
        }
        return closed.ToString();
    }

    [GeneratedRegex(@"</\s*(?<name>[\w.-]+)")]
    private static partial Regex End();

    /// <summary>"/&lt;node>" and "&lt;>/node>": the element would not end, and swallow all that follow.</summary>
    [GeneratedRegex(@"(?:/<|<>/)(?<name>[\w.-]+)>")]
    private static partial Regex SwappedEnd();

    [GeneratedRegex(@"<(?<name>[A-Za-z][\w.-]*)")]
    private static partial Regex Begin();

    [GeneratedRegex(@"(?<name>[A-Za-z][\w.-]*)=""[^""<&]*""")]
    private static partial Regex Value();
}
