using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// The game's variables (remote config): texts by name, in content/services/game_variables.csv. Those in seasons.csv only apply between
/// two days of each year, for example at Halloween. They are read once a launch.
/// </summary>
public static class GameVariables
{
    const string File = "services/game_variables.csv", SeasonsFile = "services/seasons.csv";

    static Dictionary<string, string> All => App.State<Known>().Values ??= Read();

    /// <summary>Null if there is no such variable.</summary>
    public static string? Get(string name) => All.GetValueOrDefault(name);

    /// <summary>Whether a variable is switched on (a feature flag); false if it is missing.</summary>
    public static bool IsOn(string name) => Get(name)?.Trim().Equals("Y", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Changes a variable for this launch.</summary>
    public static void Set(string name, string value) => All[name] = value;

    static Dictionary<string, string> Read()
    {
        Dictionary<string, string> values = [];
        foreach (Row row in Rows(File))
            if (row.Text("name", out string name))
                values[name] = row["value"];
        foreach (Row row in Rows(SeasonsFile))
        {
            bool isWhole = row.Text("name", out string name) & Day(row, "first", out var first) & Day(row, "last", out var last);
            if (isWhole && IsSeason(first, last))
                values[name] = row["value"];
        }
        return values;
    }

    static IEnumerable<Row> Rows(string file) => new DataFile("content/" + file, Content.Folder.Text(file) ?? "", Log.Error).Rows;

    /// <summary>New Year may lie between the two days.</summary>
    static bool IsSeason((int, int) first, (int, int) last)
    {
        (int, int) today = (GameDate.Now.Month, GameDate.Now.Day);
        bool hasBegun = first.CompareTo(today) <= 0, isNotOver = today.CompareTo(last) <= 0;
        return first.CompareTo(last) <= 0 ? hasBegun && isNotOver : hasBegun || isNotOver;
    }

    static bool Day(Row row, string field, out (int Month, int Day) day)
    {
        bool isGood = DateTime.TryParseExact(row[field], "MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date);
        day = (date.Month, date.Day);
        return isGood || row.Wrong(field, row[field], "is not a day of the year (write 12-24)");
    }

    sealed class Known
    {
        public Dictionary<string, string>? Values;
    }
}
