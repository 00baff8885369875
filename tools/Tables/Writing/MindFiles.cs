namespace Clankdown.Tools;

/// <summary>The AI settings of each works.</summary>
static class MindFiles
{
    internal const string Practice = "Practice";

    const int Percent = 100;

    /// <summary>The name of a works' mind.</summary>
    public static string Of(string tier) => tier + "Fight";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        float first = Numeral.Read(tables.Number("rival_begins"));
        float[] ease = [0, first / 2, first, 1, 1];         // the share of the column "winning" for each level of the rival: it begins at the third, and falls while it loses
        foreach (Row mind in tables["minds"])
            yield return new($"data/AIConfig/{mind["mind"]}.txt", Lines(mind, tables["mind_choices"], ease))
            {
                Source = MadeFile.Tables("minds", "mind_choices", "balance"),
            };
    }

    /// <summary>The lines of a file. NewAISettings says which value is where.</summary>
    static string[] Lines(Row mind, IReadOnlyList<Row> choices, float[] ease)
    {
        string[] lines = [.. Enumerable.Repeat("0,0,0,0,0,0,100", NewAISettings.ForgivesLine)];
        foreach (Situation situation in Enum.GetValues<Situation>())
        {
            int[][] odds = [.. Odds(situation)];
            if (situation is Situation.Free or Situation.Attacked or Situation.Guarded)
            {
                Put(NewAISettings.LineOf(situation), odds.Select(weights => WithSpecial(weights, 0)));
                Put(NewAISettings.LineOf(situation, hasSpecial: true), odds.Select(weights => WithSpecial(weights, mind.Whole("greed"))));
            }
            else
            {
                Put(NewAISettings.LineOf(situation), odds);
            }
        }
        WriteForOldScripts(lines);
        lines[NewAISettings.IdlesForLine - 1] = mind["idles_for"].Replace(' ', ',');
        lines[NewAISettings.BreaksOffLine - 1] = mind["breaks_off"];
        lines[NewAISettings.ForgivesLine - 1] = mind["forgives"];
        return lines;

        void Put(int line, IEnumerable<int[]> rows) => rows.Select(weights => string.Join(',', weights)).ToArray().CopyTo(lines, line - 1);

        IEnumerable<int[]> Odds(Situation situation)
        {
            Row row = choices.FirstOrDefault(row => row["mind"] == mind["mind"] && row["when"].Replace(" ", "").Equals($"{situation}", StringComparison.OrdinalIgnoreCase))
                ?? throw new RecipeError("content/tables/mind_choices.csv", $"{mind["mind"]} has no row for {situation}");
            return ease.Select(share => Mix(Numbers(row["losing"]), Numbers(row["winning"]), share));
        }
    }

    /// <summary>The game itself never reads these lines.</summary>
    static void WriteForOldScripts(string[] lines)
    {
        string[] specials = [.. from special in (string[])["100,0,0", "0,100,0", "0,0,100"] from level in Enumerable.Range(0, NewAISettings.MAX_SMART_LEVEL) select special];
        lines.AsSpan(0, 70).CopyTo(lines.AsSpan(70));
        ((string[])["150", "200", "250", "0.2", "0.02,0.05", "0.6,1", "", "0.5,0.7", "300"]).CopyTo(lines, 140);
        specials.CopyTo(lines, 164);
        specials.CopyTo(lines, 179);
        lines[199] = "0,0,100,0,0";
    }

    /// <summary>Odds between those of a losing and a winning rival. The last one takes the rounding error.</summary>
    static int[] Mix(int[] losing, int[] winning, float share)
    {
        int[] all = [.. losing.Zip(winning, At)];
        all[^1] += At(losing.Sum(), winning.Sum()) - all.Sum();
        return all;

        int At(int from, int to) => (int)MathF.Round(from + (to - from) * share);
    }

    /// <summary>Adds the odds of a special, and reduces all others by that share. The file also has odds to dash forward, which no rival chooses.</summary>
    static int[] WithSpecial(int[] choices, int share)
    {
        int[] left = [.. choices.Select(weight => weight * (Percent - share) / Percent)];
        left[^1] += Percent - share - left.Sum();
        return [.. left[..^2], share, left[^2], 0, left[^1]];
    }

    static int[] Numbers(string text) => [.. text.Split(' ').Select(number => (int)Numeral.Read(number))];
}
