namespace Clankdown.Compatibility;

/// <summary>
/// The tasks of all works, as older scripts know them: a main file with the number of works, and a file for each. Marks that begin with "#" say what the next line contains.
/// The game reads quests.csv in their place, and ships these files for others.
/// </summary>
public static class QuestFileReader
{
    const string Guide = "Cassy";

    /// <summary>Of tasks that only count what is done after they have begun.</summary>
    public const int RestartedCategory = -1;

    const string Path = "quest_system/quest_system", NewList = "#Quest_Set_Starts", NewTask = "#Quest", End = "#EOF", Deleted = "y";

    /// <summary>The names that the files have for those who give the last list of each works.</summary>
    public static List<string> Foremen => [.. Table.Rows("tiers").Select(works => works["portrait"])];

    public static IEnumerable<QuestSection> Read()
    {
        if (GameTable.Open(Path + ".txt").Rows().FirstOrDefault() is not { } main || !main.Int(0, "number of works", out int sections))
            yield break;

        for (int works = 0; works < Math.Min(sections, Career.WorksCount); works++)         // a damaged number could be endless
            if (ReadSection(GameTable.Open($"{Path}_section_{works}.txt"), works) is { questSetList.Count: > 0 } section)
                yield return section;
    }

    /// <summary>A task with such texts.</summary>
    public static Quest Task(int works, float set, float id, int category, string objective, string reward, string skip) =>
        new(works, (int)set, (int)id, ObjectiveText.Read(objective) with
        {
            Texts = new(objective, reward, skip),
            CountsWhatIsThere = category != RestartedCategory,
            Reward = JsonValues.Decode(reward)?.PartOf("REWARD") is { } gift ? Orders.Read(gift) : null,
            SkipPrice = ReadPrice(skip),
        });

    /// <summary>The texts of a task. For one of quests.csv they are in the files.</summary>
    public static TaskTexts TextsOf(Quest quest) => (quest.Terms as OlderTerms ?? App.State<Files>().TermsOf(quest))?.Texts ?? new("", "", "");

    static QuestSection ReadSection(GameTable file, int works)
    {
        QuestSection section = new(works);
        QuestSet? list = null;
        string mark = "";
        for (int i = 0; i < file.Lines.Length && mark != End; i++)
        {
            string line = file.Lines[i].Trim();
            if (line is NewList or NewTask or End)
                mark = line;
            if (line == "" || line[0] == '#')
                continue;

            string[] fields = line.Split('|', StringSplitOptions.TrimEntries);
            if (mark == NewList && (list = ReadList(file.Line(i), fields, works)) != null)
                section.questSetList.Add(list);
            else if (mark == NewTask && list != null && ReadTask(file.Line(i), fields, list) is { } task)
                list.QuestList.Add(task);
            mark = "";
        }
        section.questSetList.RemoveAll(known => known.QuestList.Count == 0);
        section.questSetList.Sort((one, other) => one.Id.CompareTo(other.Id));
        return section;
    }

    /// <summary>Its fields: its number, how many tasks it has, whether it is deleted, and who gives it.</summary>
    static QuestSet? ReadList(TableRow row, string[] fields, int works) =>
        HasFields(row, fields, 4) && row.Number(fields[0], "set", out float id) && !IsDeleted(fields[2]) ? new(works, (int)id) : null;

    /// <summary>Its fields: its number, category, objective, reward, the price to skip it, and whether it is deleted.</summary>
    static Quest? ReadTask(TableRow row, string[] fields, QuestSet list)
    {
        if (!HasFields(row, fields, 6) || !(row.Number(fields[0], "quest", out float id) & row.Whole(fields[1], "category", out int category)) || IsDeleted(fields[5]))
            return null;

        return Task(list.Section, list.Id, id, category, fields[2], Json(fields[3]), Json(fields[4]));
    }

    /// <summary>Null if it cannot be skipped.</summary>
    static (ePurchaseType Currency, int Amount)? ReadPrice(string skip)
    {
        if (skip == "")
            return (ePurchaseType.FREE, 0);
        if (JsonValues.Decode(skip) is not { } prices)
            return null;
        if (prices.ContainsKey(nameof(ePurchaseType.FREE)))
            return (ePurchaseType.FREE, 0);

        ePurchaseType currency = prices.ContainsKey(nameof(ePurchaseType.GOLD_POINTS)) ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS;
        return int.TryParse(prices.TextOf($"{currency}"), out int price) && price > 0 ? (currency, price) : null;
    }

    /// <summary>Its quotes may be escaped.</summary>
    static string Json(string text) => text.Replace("\\", "");

    static bool HasFields(TableRow row, string[] fields, int least) => fields.Length >= least || row.Fail("the line", "has too few fields");

    static bool IsDeleted(string text) => text.Equals(Deleted, StringComparison.OrdinalIgnoreCase);

    sealed class Files
    {
        readonly List<QuestSection> _works = [.. Read()];

        public OlderTerms? TermsOf(Quest quest) =>
            _works.Find(works => works.Section == quest.sectionId)?.GetQuest(quest.Set, quest.Id)?.Terms as OlderTerms;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        IReadOnlyList<Row> tiers = Table.Rows("tiers");
        yield return new($"{Path}.txt", ["#Sections", tiers.Count.ToString(), "#EOF"]);
        for (int section = 0; section < tiers.Count; section++)
        {
            IGrouping<string, Row>[] sets = [.. Table.Rows("quests").Where(quest => quest["tier"] == tiers[section]["tier"]).GroupBy(quest => quest["set"])];
            string foreman = tiers[section]["portrait"];
            yield return new($"{Path}_section_{section}.txt",
            [
                MadeFile.Note("quests"), "#Global_Starts", $"{sets.Length}", $"{section}", "#Global_Ends",
                .. sets.SelectMany(set => Set(set, set == sets[^1] ? foreman : Guide)), "#EOF",
            ]);
        }
    }

    /// <param name="speaker">Who introduces and closes the list.</param>
    static IEnumerable<string> Set(IGrouping<string, Row> set, string speaker) =>
    [
        "#Quest_Set_Starts", $"{set.Key}|{set.Count()}|n|{speaker}",
        .. set.SelectMany(Quest),
        "#Quest_Set_Ends",
    ];

    static string[] Quest(Row quest)
    {
        Gift.Read(quest, out Gift gift);
        string reward = $$$"""{"REWARD":{"rwd":"{{{gift.Kind}}}","qty":"{{{gift.Amount}}}","card":"{{{(gift.Thing is eRewardTypes ? "" : gift.Thing)}}}","type":"","status":"","stats":"","spt":""}}""";
        string price = $$"""{"{{quest["currency"]}}":{{quest["skip"]}}}""";
        return ["#Quest", $"{quest["quest"]}|1|{Objective(quest)}|{reward}|{price}|n"];
    }

    /// <summary>In fights: "Hit;LP;>=;25;=;0;;;Any". In the menu: "Buy;silver;1".</summary>
    static string Objective(Row quest)
    {
        string deed = quest["deed"], what = quest["what"], robot = quest["robot"], number = quest["number"], wins = quest["wins"];
        if (Strings.FindMember<QuestTarget.ToDo>(deed) is { } toDo && QuestTarget.IsOfMenu(toDo))
            return robot == "" ? $"{deed};{what};{number}" : $"{deed}{what.Replace("SP_", ":")};{robot};{number}";

        string blows = what == "" ? ";Any" : Numeral.TryRead(what, out _) ? $":{what};Any" : $";{what}";
        string count = number == "0" ? "=;0" : $">=;{number}";
        (string won, string result) = wins == "" ? ("=;0", "Any") : ($">=;{wins}", "Win");
        return $"{deed}{blows};{count};{won};{robot};{quest["rival"]};{result}";
    }
}
