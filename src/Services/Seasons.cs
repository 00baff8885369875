using System.Globalization;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>Seasonal events (seasons.csv): variables that only apply between two days of each year. New Year may lie between them.</summary>
static class Seasons
{
    const string File = "seasons.csv";

    public static IEnumerable<KeyValuePair<string, string>> On(ContentFolder content, DateTimeOffset date)
    {
        (int, int) today = (date.Month, date.Day);
        foreach (Row row in ServiceFile.Table(content, File).Rows)
        {
            bool isValid = row.Text("name", out string name) & Day(row, "first", out var first) & Day(row, "last", out var last);
            if (isValid && IsWithin(first, today, last))
                yield return new(name, row["value"]);
        }
    }

    static bool IsWithin((int, int) first, (int, int) today, (int, int) last)
    {
        bool hasBegun = first.CompareTo(today) <= 0, isNotOver = today.CompareTo(last) <= 0;
        return first.CompareTo(last) <= 0 ? hasBegun && isNotOver : hasBegun || isNotOver;
    }

    static bool Day(Row row, string field, out (int Month, int Day) day)
    {
        bool isGood = DateTime.TryParseExact(row[field], "MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date);
        day = (date.Month, date.Day);
        return isGood || row.Wrong(field, row[field], "is no day of the year (write 12-24)");
    }
}
