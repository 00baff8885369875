using System.Globalization;

namespace Clankdown.Tools;

/// <summary>Prints a figure of the career: a column a works, a row a player.</summary>
static class WorksTable
{
    const int Column = 5;

    /// <param name="figure">Of all that one player did in one works; where there is nothing, nothing is printed.</param>
    public static void Print<T>(string what, string[] players, IEnumerable<T> all, Func<T, (string Player, int Works)> place, Func<T[], double> figure)
    {
        ILookup<(string, int), T> byPlace = all.ToLookup(place);
        int names = players.Max(player => player.Length);
        int[] works = [.. byPlace.Select(group => group.Key.Item2).Distinct().Order()];
        Console.WriteLine($"{what}\n{"works".PadRight(names)}" + string.Concat(works.Select(number => $"{number,Column}")));
        foreach (string player in players)
            Console.WriteLine(player.PadRight(names) + string.Concat(works.Select(number =>
                (byPlace[(player, number)].ToArray() is { Length: > 0 } group ? figure(group).ToString("0", CultureInfo.InvariantCulture) : "")
                    .PadLeft(Column))));
    }
}
