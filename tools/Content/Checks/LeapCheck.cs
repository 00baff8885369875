namespace Clankdown.Tools;

/// <summary>
/// Finds a number of a move that leaps: far from the key before and from the one behind, more than this bone ever does elsewhere.
/// Whoever means it says why in a remark on its line, as for <see cref="FigureCheck"/>. The same for a camera that flies from one shot to the next.
/// </summary>
static class LeapCheck
{
    const float MostTimes = 1.4f;
    const int LeastOthers = 300;        // fewer do not show what is usual
    const string Specials = "clips/robots/";
    const float LongestRide = 1.4f;     // metres, from one key of a camera to the next without a cut

    /// <param name="Column">The bone, hand or foot, and how many numbers stand before this one.</param>
    readonly record struct Leap((string, int) Column, float Size, float Number, TextLine Line);

    public static IEnumerable<string> Find()
    {
        List<Leap> leaps = [];
        Dictionary<string, List<TextLine>> keys = [];       // the last two lines of each bone in this clip
        List<string> cuts = [];
        TextLine? shot = null;
        foreach (TextLine line in Check.Lines("clips"))
        {
            if (line.Words[0] is "clip" or "pose")
            {
                keys.Clear();
                shot = null;
            }
            else if (line.Words[0] == "camera")
            {
                if (shot != null && line.File.StartsWith(Specials, StringComparison.Ordinal) && Lost(shot, line) is { } lost)
                    cuts.Add($"{line.Where}: {lost}");
                shot = line.Words[1] == "home" ? null : line;
            }
            else if (line.Words[0] != "prop" && Numbers(line).Length > 0)          // they are thrown about
            {
                string bone = string.Join(' ', line.Words.TakeWhile(word => !Numeral.TryRead(word, out _)));
                List<TextLine> before = keys.TryGetValue(bone, out List<TextLine>? known) ? known : keys[bone] = [];
                if (before is [.., var first, var middle])
                    leaps.AddRange(Compare(line.Words[0], Numbers(first), Numbers(middle), Numbers(line), middle));
                before.Add(line);
            }
        }
        return cuts.Concat(leaps.GroupBy(leap => leap.Column).Select(column => column.OrderByDescending(leap => leap.Size).ToArray())
            .Where(column => column.Length > LeastOthers && column[0].Size > MostTimes * column[1].Size && !FigureCheck.IsExplained(column[0].Line))
            .Select(column => $"{column[0].Line.Where}: {column[0].Line.Words[0]} … {column[0].Number}: the keys before and behind are {column[0].Size:0.##} away, elsewhere at most {column[1].Size:0.##}. "
                + $"If it is meant, say why behind it: # {column[0].Number}: …"));
    }

    static string? Lost(TextLine before, TextLine line)
    {
        if (line.Words.Contains("cut"))
            return before.Words.Contains("cut") ? "the shot before has only one key: is its last one missing?" : null;

        float squared = Numbers(before)[..3].Zip(Numbers(line)).Sum(pair => (pair.First - pair.Second) * (pair.First - pair.Second));
        return squared > LongestRide * LongestRide ? "the camera flies here from the shot before: is a \"cut\" missing?" : null;
    }

    static IEnumerable<Leap> Compare(string bone, float[] before, float[] at, float[] after, TextLine line)
    {
        for (int i = 0; i < Math.Min(at.Length, Math.Min(before.Length, after.Length)); i++)
            yield return new((bone, i), (at[i] - before[i]) * (at[i] - after[i]) <= 0 ? 0 : MathF.Min(MathF.Abs(at[i] - before[i]), MathF.Abs(at[i] - after[i])), at[i], line);
    }

    static float[] Numbers(TextLine line) => [.. line.Words.SkipWhile(word => !Numeral.TryRead(word, out _)).TakeWhile(word => Numeral.TryRead(word, out _)).Select(Numeral.Read)];
}
