namespace Clankdown.Tools;

/// <summary>The AI settings of each works.</summary>
static class MindFiles
{
    internal const string Practice = "Practice";

    const string NeverAsked = "0,0,0,0,0,0,100";
    const int Percent = 100;

    /// <summary>The situations in the order of the files. The game does not use those without a name.</summary>
    static readonly string[] Situations = ["", "", "attacked", "", "", "guarded", "free"];

    /// <summary>The best special that a meter of one, two or three parts holds, for each level of the rival.</summary>
    static IEnumerable<string> Specials => from special in (string[])["100,0,0", "0,100,0", "0,0,100"] from level in Enumerable.Range(0, NewAISettings.MAX_SMART_LEVEL) select special;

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

    /// <summary>The lines of a file, which NewAISettings.Parse reads in this order. The numbers that stand here are only for older scripts: the game never reads them.</summary>
    static string[] Lines(Row mind, IReadOnlyList<Row> choices, float[] ease)
    {
        string[] plans = [.. Plans()];
        return
        [
            .. plans,
            .. plans,       // only for older scripts, too
            "150", "200", "250", "0.2", "0.02,0.05", "0.6,1",
            mind["idles_for"].Replace(' ', ','),
            "0.5,0.7", "300",
            .. Odds("light combo"),
            .. Odds("heavy combo"),
            .. Odds("counter combo"),
            .. Specials, .. Specials,
            .. Odds("free again"),
            "0,0,100,0,0",
            mind["breaks_off"],
            mind["forgives"],
        ];

        // first the odds without a special in the meter, then those with one
        IEnumerable<string> Plans() =>
            from greed in (int[])[0, mind.Whole("greed")]
            from situation in Situations
            from line in situation == "" ? ease.Select(_ => NeverAsked) : Of(situation).Select(weights => Line(WithSpecial(weights, greed)))
            select line;

        IEnumerable<string> Odds(string when) => Of(when).Select(Line);

        IEnumerable<int[]> Of(string when)
        {
            Row row = choices.FirstOrDefault(row => row["when"] == when && row["mind"] == mind["mind"])
                ?? throw new RecipeError("content/tables/mind_choices.csv", $"{mind["mind"]} has no row for \"{when}\"");
            return ease.Select(share => Mix(Numbers(row["losing"]), Numbers(row["winning"]), share));
        }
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

    static string Line(int[] weights) => string.Join(',', weights);
}
