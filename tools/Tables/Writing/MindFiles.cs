namespace Clankdown.Tools;

/// <summary>The AI settings of each works.</summary>
static class MindFiles
{
    internal const string Practice = "Practice";

    const int Percent = 100;

    /// <summary>The share of the column "easy" in the odds, for each value of a rival's Ease (Memory.cs). A fight begins at the third.</summary>
    static readonly float[] Shares = [0, 0.4f, 0.8f, 1, 1];

    static readonly string[] Acts = ["light combo", "heavy combo", "shield", "guard", "wait"], Blows = ["LP1", "LP2", "LP3", "LP4", "HP1", "HP2", "HP3"];

    /// <summary>What a rival can choose in each situation, in the order of the game's files.</summary>
    internal static readonly Dictionary<string, string[]> Choices = new()
    {
        ["player waits"] = Acts,
        ["player strikes"] = Acts,
        ["player guards"] = Acts,
        ["may cover up"] = ["shield", "guard", "special", "nothing"],
        ["light combo"] = Blows,
        ["heavy combo"] = Blows,
        ["counter combo"] = Blows,
    };

    /// <summary>The name of a works' mind.</summary>
    public static string Of(string tier) => tier + "Fight";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        string[] columns = [.. tables.Open("minds").Fields.Where(field => field is not ("mind" or ['#', ..]))];
        foreach (Row mind in tables["minds"])
        {
            Row[] choices = [.. tables["mind_choices"].Where(row => row["mind"] == mind["mind"])];
            yield return new($"data/AIConfig/{mind["mind"]}.txt", [.. Odds(mind, choices), .. columns.Select(column => $"{column},{mind[column]}")])
            {
                Source = MadeFile.Tables("minds", "mind_choices"),
            };
        }
    }

    /// <summary>The lines that are found by their number: <see cref="NewAISettings.LineOf"/> says which odds are where.</summary>
    static string[] Odds(Row mind, Row[] rows)
    {
        string[] lines = [.. Enumerable.Repeat("0,0,0,0,0,0,100", NewAISettings.NumberedLines)];
        foreach (var (when, choices) in Choices)
        {
            Situation situation = Enum.Parse<Situation>(when.Replace(" ", ""), ignoreCase: true);
            int[][] odds = [.. Shares.Select(share => Mix(Column("hard"), Column("easy"), share))];
            if (choices == Acts)
            {
                Put(NewAISettings.LineOf(situation), odds.Select(weights => WithSpecial(weights, 0)));
                Put(NewAISettings.LineOf(situation, hasSpecial: true), odds.Select(weights => WithSpecial(weights, mind.Whole("greed"))));
            }
            else
            {
                Put(NewAISettings.LineOf(situation), odds);
            }

            int[] Column(string column) => [.. choices.Select(choice => Find(choice)?.Whole(column) ?? 0)];
            Row? Find(string choice) => rows.FirstOrDefault(row => row["when"] == when && row["choice"] == choice);
        }
        WriteForOldScripts(lines);
        lines[NewAISettings.IdleLine - 1] = $"{mind["idle_min"]},{mind["idle_max"]}";
        return lines;

        void Put(int line, IEnumerable<int[]> rows) => rows.Select(weights => string.Join(',', weights)).ToArray().CopyTo(lines, line - 1);
    }

    /// <summary>The game itself never reads these lines.</summary>
    static void WriteForOldScripts(string[] lines)
    {
        string[] specials = [.. from special in (string[])["100,0,0", "0,100,0", "0,0,100"] from share in Shares select special];
        lines.AsSpan(0, 70).CopyTo(lines.AsSpan(70));
        ((string[])["150", "200", "250", "0.2", "0.02,0.05", "0.6,1", "", "0.5,0.7", "300"]).CopyTo(lines, 140);
        specials.CopyTo(lines, 164);
        specials.CopyTo(lines, 179);
        lines[199] = "0,0,100,0,0";
    }

    /// <summary>Odds between the hard and the easy ones. The last one takes the rounding error.</summary>
    static int[] Mix(int[] hard, int[] easy, float share)
    {
        int[] all = [.. hard.Zip(easy, At)];
        all[^1] += At(hard.Sum(), easy.Sum()) - all.Sum();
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
}
