using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// Finds lost lines in short lists that only grow with the code, and that nothing else knows as a whole: their first line says how many there are.
/// Tables that designers tune have no such number: two who add a row each would leave a wrong one.
/// </summary>
static partial class RowCountCheck
{
    static readonly string[] Files = ["aliases.txt", "sprites.txt", "config/qn_game_info.json", "services/game_variables.csv", "tables/input_tree.csv"];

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
