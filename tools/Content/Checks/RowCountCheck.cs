using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds lost lines in files whose names nothing else knows as a whole: their first line says how many there are.</summary>
static partial class RowCountCheck
{
    static readonly string[] Files = ["aliases.txt", "sprites.txt", "services/game_variables.csv", "tables/input_tree.csv", "config/qn_game_info.json"];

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
                yield return $"content/{file}:1: there are {names} names here. If none was lost or came by mistake, change the number in this line";
        }
    }

    [GeneratedRegex(@"^.*?\b(?<count>\d+) names\b")]
    private static partial Regex Said();
}
