using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds mistyped parameters of the parts of screens: "{ptich|170}" always shows its default.</summary>
static partial class PartCheck
{
    const string Folder = "screens/parts";

    public static IEnumerable<string> Find()
    {
        ContentFolder content = ContentFolder.Shipped;
        ILookup<string, string> given = content.List("screens").SelectMany(screen => User().Matches(content.Text(screen + ".xml") ?? ""))
            .SelectMany(user => Attribute().Matches(user.Value).Select(value => (Part: user.Groups["part"].Value, Name: value.Groups["name"].Value)))
            .ToLookup(value => value.Part, value => value.Name);
        foreach (string part in content.List(Folder))
        {
            string text = content.Text(part + ".xml") ?? "";
            Match[] gaps = [.. Gap().Matches(text).Cast<Match>()];
            string[] names = [.. gaps.Select(gap => gap.Groups["name"].Value).Distinct()];
            foreach (Match gap in gaps)
                if (gap.Groups["name"].Value is var name && !given[part[(Folder.Length + 1)..]].Contains(name)
                    && (!Word().IsMatch(name) || Spelling.Nearest(name, names.Where(other => other != name)) != null))
                    yield return $"content/{part}.xml:{text.AsSpan(0, gap.Index).Count('\n') + 1}: nobody fills {{{name}}}";
        }
    }

    [GeneratedRegex("<[^<>]*\\spart=\"(?<part>[^\"]+)\"[^<>]*")]
    private static partial Regex User();

    [GeneratedRegex("\\s(?<name>[\\w.-]+)=\"")]
    private static partial Regex Attribute();

    [GeneratedRegex(@"\{(?<name>[^|}]*)[|}]")]
    private static partial Regex Gap();

    [GeneratedRegex(@"^[\w.-]+$")]
    private static partial Regex Word();
}
