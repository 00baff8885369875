namespace Clankdown.Engine;

/// <summary>Finds the name that was probably meant by a mistyped one, by fuzzy matching.</summary>
public static class Spelling
{
    const int MostSlips = 2;

    /// <summary>
    /// The known word with the fewest letters to change, add or leave out; null if all are too far away. Another number is no slip: who writes Item_12 does not mean Item_1.
    /// </summary>
    public static string? Nearest(string word, IEnumerable<string> known)
    {
        string letters = LettersOf(word);
        string? nearest = known.Where(name => LettersOf(name) != letters || letters == word).MinBy(name => Distance(word, name));
        int most = Math.Min(MostSlips, word.Length / 2);
        return nearest != null && Distance(word, nearest) <= most ? nearest : null;
    }

    static string LettersOf(string word) => string.Concat(word.Where(letter => !char.IsDigit(letter)));

    /// <summary>The Levenshtein distance.</summary>
    static int Distance(string a, string b)
    {
        if (Math.Abs(a.Length - b.Length) > MostSlips)
            return MostSlips + 1;

        int[] above = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 0; i < a.Length; i++)
        {
            int[] row = new int[above.Length];
            row[0] = i + 1;
            for (int j = 0; j < b.Length; j++)
                row[j + 1] = Math.Min(Math.Min(row[j], above[j + 1]) + 1, above[j] + (a[i] == b[j] ? 0 : 1));
            above = row;
        }
        return above[^1];
    }
}
