namespace Clankdown.Tools;

/// <summary>How the rivals of each works think.</summary>
static class MindFiles
{
    internal const string Special = "special";
    internal const int Percent = 100;

    const int SmartLevels = 5;
    const int SpecialColumn = 3;

    /// <summary>How much of the winning choices each level takes: a rival is hardest to beat when it is about to lose.</summary>
    static readonly double[] Ease = [0, 0.4, 0.8, 1, 1];

    static readonly int[] NeverAsked = [0, 0, 0, 0, 0, 0, Percent];

    /// <summary>As the files count them. The game never asks for those without a name.</summary>
    static readonly string[] Situations = ["", "", "attacked", "", "attacked from afar", "guarded", "free"];

    static readonly string[] Sections = ["1", "2", "3"];

    static readonly string[] Others =
    [
        "light combo", "heavy combo", "counter combo", .. Sections.Select(meter => $"{Special} {meter} after a tag"),
        .. Sections.Select(meter => $"{Special} {meter}"), "free again",
    ];

    public const string Practice = "Practice";

    public static readonly string[] Tempers = ["bold", "careful"];

    /// <summary>The one that a works asks for.</summary>
    public static string Of(string tier) => tier + "Fight";

    /// <summary>Whether a mind has to choose in this situation.</summary>
    public static bool IsAsked(string when) => when != "" && (Situations.Contains(when) || Others.Contains(when));

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        foreach (Row mind in tables["minds"])
            yield return new($"data/AIConfig/{mind["mind"]}.txt", Lines(mind, tables["mind_choices"]))      // read by position: no comment may stand here
            {
                Source = MadeFile.Tables("minds", "mind_choices"),
            };
    }

    static IEnumerable<string> Lines(Row mind, IReadOnlyList<Row> choices)
    {
        int greed = mind.Whole("greed");
        return
        [
            .. from temper in Tempers
               from special in (int[])[0, greed]        // without one in the meter, and with one
               from situation in Situations
               from weights in situation == "" ? Enumerable.Repeat(NeverAsked, SmartLevels)
                   : Of(situation, temper).Select(weights => WithSpecial(weights, special))
               select Line(weights),
            "150", "200", "250",        // like the other plain figures here a distance or time that no decision asks for
            mind["decides_after"],
            "0.02,0.05",
            Line(mind["guards_for"]),
            Line(mind["waits_for"]),
            "0.5,0.7", "300",
            .. Others.SelectMany(when => Of(when).Select(Line)),
            Line(mind["special_guard"]),
            mind["knows_after"],
            mind["breaks_off"],
            mind["forgives"],
        ];

        IEnumerable<int[]> Of(string when, string temper = "")
        {
            Row? row = choices.Where(row => row["when"] == when && IsFor(row, "mind", mind["mind"]) && IsFor(row, "temper", temper))
                .MaxBy(row => (row["mind"] != "", row["temper"] != ""));
            if (row != null)
                return Enumerable.Range(0, SmartLevels).Select(level => Mix(Numbers(row["losing"]), Numbers(row["winning"]), level));

            mind.Wrong("mind", mind["mind"], $"lacks its row \"{when},{temper}\" in content/tables/mind_choices.csv");
            return [];
        }
    }

    /// <summary>A row without a name is for all minds that have no row of their own.</summary>
    static bool IsFor(Row row, string field, string who) => row[field] == "" || row[field] == who;

    /// <summary>The last choice takes the rounding error.</summary>
    static int[] Mix(int[] losing, int[] winning, int level)
    {
        int[] all = [.. losing.Zip(winning, At)];
        all[^1] += At(losing.Sum(), winning.Sum()) - all.Sum();
        return all;

        int At(int from, int to) => (int)Math.Round(from + (to - from) * Ease[level]);
    }

    /// <summary>The special takes its share of each other choice.</summary>
    static int[] WithSpecial(int[] choices, int share)
    {
        int[] left = [.. choices.Select(weight => weight * (Percent - share) / Percent)];
        left[^1] += Percent - share - left.Sum();
        return [.. left[..SpecialColumn], share, .. left[SpecialColumn..]];
    }

    internal static int[] Numbers(string text) => [.. text.Split(' ').Select(number => (int)Numeral.Read(number))];

    static string Line(int[] weights) => string.Join(',', weights);

    static string Line(string numbers) => numbers.Replace(' ', ',');
}
