using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>What is written for people only: remarks, and texts in which any word may stand.</summary>
static partial class Prose
{
    /// <summary>The columns that the game never reads, shows as they stand, or looks up by themselves only.</summary>
    static readonly Dictionary<string, string[]> Columns = new()
    {
        ["texts"] = ["text", "place"],
        ["services"] = ["why", "name", "symbol"],
        ["tables"] = ["display", "source", "product", "term_or_sprite"],
    };

    /// <summary>A line without its remark and its outer blanks.</summary>
    public static string Said(string file, string line)
    {
        if (Path.GetExtension(file) == ".xml")
            return XmlRemark().Replace(line, "").Trim();
        if (Path.GetExtension(file) == ".json")
            return line.TrimStart().StartsWith("//", StringComparison.Ordinal) ? "" : Title().Replace(line, "").Trim();

        string sign = file.StartsWith("drawings/", StringComparison.Ordinal) || file.StartsWith("shaders/", StringComparison.Ordinal)
            || file.StartsWith("interface.", StringComparison.Ordinal) ? "//" : "#";
        int remark = sign == "//" || !IsTable(file) ? line.IndexOf(sign, StringComparison.Ordinal) : line.StartsWith('#') ? 0 : -1;
        string said = (remark < 0 ? line : line[..remark]).Trim();
        if (file == "aliases.txt" && said.Split(" = ") is [var asked, var place] && !place.Contains('{'))
            return $"{Gap().Replace(asked, "{}")} = {place}";        // nobody uses the names of these gaps
        return IsTable(file) ? said
            : file.EndsWith(".typeface", StringComparison.Ordinal) ? Blanks().Replace(said, "")
            : file.StartsWith("shaders/", StringComparison.Ordinal) ? Blanks().Replace(AroundSigns().Replace(said, "$1"), " ")
            : Blanks().Replace(said, " ");
    }

    /// <summary>Only a remark of several lines has changed.</summary>
    public static bool IsRemark(string file, string before, string after) =>
        Path.GetExtension(file) == ".xml" && XmlRemark().Replace(before, "") == XmlRemark().Replace(after, "");

    /// <summary>Only words for people have changed.</summary>
    public static bool IsFree(Slip slip)
    {
        if (Path.GetExtension(slip.File) == ".html")
            return true;
        if (Path.GetExtension(slip.File) != ".csv")
            return false;
        if (slip.Line == 1)
            return Heads(slip.Before).SequenceEqual(Heads(slip.After));

        string head = slip.Text.Split('\n').First(line => !line.StartsWith('#'));
        DataFile before = new("", $"{head}\n{slip.Before}"), after = new("", $"{head}\n{slip.After}");
        string[] free = Columns.GetValueOrDefault(slip.File.Split('/')[0], []);
        return before.Rows is [var old] && after.Rows is [var now]
            && before.Fields.All(field => old[field] == now[field] || field.StartsWith('#') || free.Contains(field));
    }

    /// <summary>The columns that are no remarks.</summary>
    static IEnumerable<string> Heads(string line) => line.Split(',').Where(name => !name.StartsWith('#'));

    static bool IsTable(string file) => Path.GetExtension(file) == ".csv" || file.StartsWith("data/", StringComparison.Ordinal);

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Gap();

    [GeneratedRegex(@"\s*([^\w\s])\s*")]
    private static partial Regex AroundSigns();

    /// <summary>What a card is called among those who write them.</summary>
    [GeneratedRegex("\"feedName\": \"[^\"]*\"")]
    private static partial Regex Title();

    [GeneratedRegex("<!--.*?-->", RegexOptions.Singleline)]
    private static partial Regex XmlRemark();
}
