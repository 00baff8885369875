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

    /// <summary>Begins the line with a robot's name, which nobody reads but its author.</summary>
    const string Heading = "robot ";

    /// <summary>A line without its remark and its outer blanks.</summary>
    public static string Said(string file, string line)
    {
        if (IsXml(file))
            return Sample().Replace(XmlRemark().Replace(line, ""), "").Trim();
        if (Path.GetExtension(file) == ".json")
            return line.TrimStart().StartsWith("//", StringComparison.Ordinal) ? "" : Title().Replace(line, "").Trim();

        string sign = file.StartsWith("drawings/", StringComparison.Ordinal) || file.StartsWith("shaders/", StringComparison.Ordinal)
            || file.StartsWith("interface.", StringComparison.Ordinal) ? "//" : "#";
        int remark = sign == "//" || !IsTable(file) ? line.IndexOf(sign, StringComparison.Ordinal) : line.StartsWith('#') ? 0 : -1;
        string said = (remark < 0 ? line : line[..remark]).Trim();
        if (file == "aliases.txt" && said.Split(" = ") is [var asked, var place] && !place.Contains('{'))
            return $"{Gap().Replace(asked.Trim(), "{}")} = {place.Trim()}";        // nobody uses the names of these gaps
        return IsTable(file) ? said
            : file.StartsWith("drawings/", StringComparison.Ordinal) ? Blanks().Replace(Command().Replace(said, " "), " ")
            : file.EndsWith(".typeface", StringComparison.Ordinal) ? Blanks().Replace(said, "")
            : file.StartsWith("shaders/", StringComparison.Ordinal) ? Blanks().Replace(AroundSigns().Replace(said, "$1"), " ")
            : Blanks().Replace(said, " ");
    }

    /// <summary>Only a remark of several lines has changed.</summary>
    public static bool IsRemark(string file, string before, string after) =>
        IsXml(file) && XmlRemark().Replace(before, "") == XmlRemark().Replace(after, "");

    /// <summary>Only words for people have changed.</summary>
    public static bool IsFree(Slip slip)
    {
        if (slip.File.StartsWith("robots/", StringComparison.Ordinal) && slip.Before.StartsWith(Heading, StringComparison.Ordinal) && slip.After.StartsWith(Heading, StringComparison.Ordinal))
            return true;
        if (Path.GetExtension(slip.File) != ".csv")
            return false;
        if (slip.Line == 1)
            return Heads(slip.Before).SequenceEqual(Heads(slip.After));

        DataFile before = new("", ContentFolder.Shipped.Text(slip.File) ?? ""), after = new("", slip.Text);
        string[] fixedFields = [.. before.Fields.Where(field => !field.StartsWith('#')).Except(Columns.GetValueOrDefault(slip.File.Split('/')[0], []))];
        return before.Rows.Count == after.Rows.Count && before.Rows.Zip(after.Rows).All(row => fixedFields.All(field => row.First[field] == row.Second[field]));
    }

    /// <summary>Only the value of a key, id or address has changed, which the game passes on as it stands.</summary>
    public static bool IsSecret(Slip slip) => slip.File.StartsWith("config/", StringComparison.Ordinal)
        && Setting().Match(slip.Before) is { Success: true } before && Setting().Match(slip.After) is { Success: true } after && before.Groups["name"].Value == after.Groups["name"].Value;

    /// <summary>The texts of all files of one kind.</summary>
    public static IEnumerable<string> Neighbours(string file) => file.Split('/') is not [var folder, _, ..] ? [ContentFolder.Shipped.Text(file) ?? ""]
        : ContentFolder.Shipped.List(folder).Select(name => ContentFolder.Shipped.Text(name + Path.GetExtension(file))).OfType<string>();

    /// <summary>The columns that are no remarks.</summary>
    static IEnumerable<string> Heads(string line) => line.Split(',').Where(name => !name.StartsWith('#'));

    static bool IsXml(string file) => Path.GetExtension(file) is ".xml" or ".html";

    static bool IsTable(string file) => Path.GetExtension(file) == ".csv" || file.StartsWith("data/", StringComparison.Ordinal);

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();

    /// <summary>Between the numbers of a path and its next letter no blank is needed.</summary>
    [GeneratedRegex(@"(?<=\d)(?=[MLHVCQZ](?:[\d.-]|$))")]
    private static partial Regex Command();

    [GeneratedRegex(@"^\s*""(?<name>\w+)"": ""[^""]*"",?\s*$")]
    private static partial Regex Setting();

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Gap();

    [GeneratedRegex(@"\s*([^\w\s])\s*")]
    private static partial Regex AroundSigns();

    /// <summary>Words that only designers see.</summary>
    [GeneratedRegex("(?<=sample=\"=)[^\"]*")]
    private static partial Regex Sample();

    /// <summary>The name of a news card, which no player sees.</summary>
    [GeneratedRegex("\"feedName\": \"[^\"]*\"")]
    private static partial Regex Title();

    [GeneratedRegex("<!--.*?-->", RegexOptions.Singleline)]
    private static partial Regex XmlRemark();
}
