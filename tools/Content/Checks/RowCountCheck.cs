using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds lost lines in files that nothing else knows as a whole: their first line says how many there are.</summary>
static partial class RowCountCheck
{
    static readonly string[] Files =
    [
        "aliases.txt", "sprites.txt", "clips/portraits.csv", "config/qn_game_info.json", "services/game_variables.csv", "sounds/groups.csv", "tables/clip_events.csv",
        "tables/input_tree.csv", "tables/mind_choices.csv",
    ];

    public static IEnumerable<string> Find()
    {
        foreach (string file in Files)
        {
            string text = ContentFolder.Shipped.Text(file) ?? "";
            int names = Path.GetExtension(file) switch
            {
                ".csv" => new DataFile(file, text).Rows.Count,
                ".json" => text.Split("\": ").Length - 1,
                _ => TextLine.Read(file, text).Count(),
            };
            if (Said().Match(text).Groups["count"].Value != $"{names}")
                yield return $"content/{file}:1: there are {names} here. If none was lost or came by mistake, change the number in this line";
        }
    }

    [GeneratedRegex(@"^.*?\b(?<count>\d+) (?:names|rows)\b")]
    private static partial Regex Said();
}
