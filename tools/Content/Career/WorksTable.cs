using System.Globalization;

namespace Clankdown.Tools;

/// <summary>Prints a table with a row for each player and a column for each works, or for something else.</summary>
static class WorksTable
{
    const int Narrowest = 5;

    /// <param name="figure">Computes the value of a cell from its items. A cell without items stays empty.</param>
    public static void Print<T, TColumn>(string what, string[] players, IEnumerable<T> all, Func<T, (string Player, TColumn Column)> place, Func<T[], double> figure,
        string columns = "works")
    {
        ILookup<(string, TColumn), T> byPlace = all.ToLookup(place);
        int names = Math.Max(columns.Length, players.Max(player => player.Length));
        TColumn[] heads = [.. byPlace.Select(group => group.Key.Item2).Distinct().Order()];
        string[][] rows = [.. players.Select(player => heads.Select(head => Cell([.. byPlace[(player, head)]])).ToArray())];
        int width = Math.Max(Narrowest, 1 + rows.SelectMany(row => row).Concat(heads.Select(head => $"{head}")).Max(text => text.Length));
        Console.WriteLine($"{what}\n{columns.PadRight(names)}" + string.Concat(heads.Select(head => $"{head}".PadLeft(width))));
        foreach ((string player, string[] cells) in players.Zip(rows))
            Console.WriteLine(player.PadRight(names) + string.Concat(cells.Select(cell => cell.PadLeft(width))));

        string Cell(T[] items) => items.Length == 0 ? "" : figure(items).ToString("0", CultureInfo.InvariantCulture);
    }
}
