using System.Globalization;

namespace Clankdown.Rules;

/// <summary>The time of the year for which the arenas are decorated, such as Halloween: a row of seasons.csv.</summary>
public static class Season
{
    /// <summary>Its name; empty on all other days. It stays until the game starts again.</summary>
    public static string Name { get => App.State<Launch>().Name; set => App.State<Launch>().Name = value; }

    static string Find()
    {
        foreach (Row row in Table.Rows("seasons"))
            if (row.Text("season", out string name) & Day(row, "first", out var first) & Day(row, "last", out var last) && IsNow(first, last))
                return name;
        return "";
    }

    /// <summary>New Year may lie between the two days.</summary>
    static bool IsNow((int, int) first, (int, int) last)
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

    sealed class Launch
    {
        public string Name = Find();
    }
}
