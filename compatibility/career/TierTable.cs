namespace Clankdown.Compatibility;

/// <summary>Small files with one row for each tier.</summary>
static class TierTable
{
    /// <summary>Missing rows are read as empty ones; surplus rows are a mistake.</summary>
    public static T[] Read<T>(string path, int tiers, Func<TableRow, T> read)
    {
        GameTable table = GameTable.Open(path);
        List<TableRow> rows = [.. table.Rows(untilEnd: true)];
        if (rows.Count > tiers)
            rows[tiers].Fail("row", $"is one too many: there are {tiers} tiers");
        TableRow empty = table.Line(table.Lines.Length);
        return [.. Enumerable.Range(0, tiers).Select(tier => read(rows.ElementAtOrDefault(tier) ?? empty))];
    }

    /// <summary>The numbers behind a row's label.</summary>
    public static int[] Numbers(TableRow row, int count, string name)
    {
        int[] numbers = new int[count];
        for (int i = 0; i < count; i++)
            row.Int(i + 1, $"{name} {i + 1}", out numbers[i]);
        return numbers;
    }
}
