namespace Clankdown.Tools;

/// <summary>How the rivals of each works think, and when they tag.</summary>
static class MindFiles
{
    internal const string Special = "special";

    /// <summary>From losing to winning.</summary>
    internal static readonly string[] SmartLevels = ["smart_0", "smart_1", "smart_2", "smart_3", "smart_4"];

    const string NeverAsked = "0 0 0 0 0 0 100";

    /// <summary>As the files count them. The game never asks for those without a name.</summary>
    static readonly string[] Situations = ["", "", "attacked", "", "attacked from afar", "guarded", "free"];

    static readonly string[] Tempers = ["bold", "careful"], Meters = ["empty", "filled"], Sections = ["1", "2", "3"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        ILookup<string, Row> choices = tables["mind_choices"].ToLookup(c => string.Join('/', c["mind"], c["when"], c["temper"], c["meter"]));
        foreach (Row mind in tables["minds"])
            yield return new($"data/AIConfig/{mind["mind"]}.txt", Lines(mind, choices).Select(line => line.Replace(' ', ',')));     // read by position: no comment may stand here
        yield return new("data/AITagging/tagging_params.txt", [MadeFile.Note("balance"), .. BalanceFiles.Rows(tables, "AITagging/tagging_params.txt")]);
    }

    static IEnumerable<string> Lines(Row mind, ILookup<string, Row> choices)
    {
        return
        [
            .. from temper in Tempers
               from meter in Meters
               from situation in Situations
               from line in situation == "" ? Enumerable.Repeat(NeverAsked, SmartLevels.Length) : Of(situation, temper, meter)
               select line,
            "150", "200", "250",        // like the other plain figures here a distance or time that no decision asks for
            mind["decides_after"],
            "0.02 0.05",
            mind["guards_for"],
            mind["waits_for"],
            "0.5 0.7", "300",
            .. Of("light string"),
            .. Of("heavy string"),
            .. Of("counter string"),
            .. Sections.SelectMany(section => Of("special after a tag", meter: section)),
            .. Sections.SelectMany(section => Of(Special, meter: section)),
            .. Of("instant answer"),
            mind["special_guard"],
        ];

        IEnumerable<string> Of(string when, string temper = "", string meter = "")
        {
            if (choices[string.Join('/', mind["mind"], when, temper, meter)].FirstOrDefault() is { } row)
                return SmartLevels.Select(level => row[level]);

            mind.Wrong("mind", mind["mind"], $"lacks its row \"{when},{temper},{meter}\" in content/tables/mind_choices.csv");
            return [];
        }
    }
}
