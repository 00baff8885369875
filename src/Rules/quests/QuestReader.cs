namespace Clankdown.Rules;

/// <summary>
/// Parses the tasks of all tiers: a main file with their number, and a file for each. Marks that begin with "#" say what the next line contains.
/// </summary>
public sealed class QuestReader
{
    const int SetFields = 4, QuestFields = 6, DailySetFields = 2, DailyQuestFields = 5, DailyCategory = 1;
    const string End = "#EOF", Deleted = "y";

    readonly GameTable _file;
    readonly int _system, _first;
    QuestSection? _section;
    QuestSet? _set;
    string _mark = "";
    int _sets;

    QuestReader(GameTable file, int system, int first) => (_file, _system, _first) = (file, system, first);

    bool IsDaily => _system == Quest.DailyTag;

    /// <param name="system">Whose quests they are.</param>
    /// <param name="first">The number of the first section.</param>
    public static IEnumerable<QuestSection> Read(string path, int system, int first = 0)
    {
        int sections = Math.Min(ReadNumber(GameTable.Open(path + ".txt"), "#Sections") ?? 0, Career.Works);    // a damaged number could be endless
        for (int i = 0; i < sections; i++)
            if (new QuestReader(GameTable.Open($"{path}_section_{i}.txt"), system, first).ReadSection() is { } section)
                yield return section;
    }

    /// <summary>The line after a mark; null if the file has no such mark.</summary>
    public static int? ReadNumber(GameTable main, string mark)
    {
        int place = Array.FindIndex(main.Lines, line => line.Trim() == mark);
        return place >= 0 && main.Line(place + 1).Int(0, mark, out int number) ? number : null;
    }

    /// <summary>Null if the file has no sets or no end.</summary>
    QuestSection? ReadSection()
    {
        for (int i = 0; i < _file.Lines.Length; i++)
        {
            string line = _file.Lines[i].Trim();
            if (line == End)
            {
                _section?.Refresh();
                return _section;
            }
            if (line.StartsWith('#'))
                ReadMark(line);
            else if (line.Length > 0)
                ReadLine(_file.Line(i), [.. line.Split('|', StringSplitOptions.TrimEntries)]);
        }
        _file.Line(Math.Max(0, _file.Lines.Length - 1)).Fail("the file", $"has no {End} at its end");
        return null;
    }

    void ReadMark(string line)
    {
        if (line is not ("#Global_Starts" or "#Global_Ends" or "#Quest_Set_Starts" or "#Quest_Set_Ends" or "#Quest"))
            return;         // a comment

        _mark = line;
        if (line == "#Quest_Set_Ends" && _set != null)
        {
            _set.Refresh();
            _section?.AddQuestSet(_set);
        }
    }

    void ReadLine(TableRow row, string[] parts)
    {
        switch (_mark)
        {
            case "#Global_Starts" when row.Whole(parts[0], "number of sets", out _sets):
                _mark = "tier";
                return;
            case "tier" when row.Whole(parts[0], "tier", out int tier) && _sets > 0:
                _section = new QuestSection(_system, _first + tier, _sets);
                break;
            case "#Quest_Set_Starts":
                _set = ReadSet(row, parts);
                break;
            case "#Quest" or "#Quest_Set_Ends" when _set != null && ReadQuest(row, parts) is { } quest:
                _set.AddQuest(quest);
                break;
        }
        _mark = "";
    }

    QuestSet? ReadSet(TableRow row, string[] parts)
    {
        if (_section == null || !HasFields(row, parts, IsDaily ? DailySetFields : SetFields))
            return null;

        bool isValid = row.Number(parts[0], "set", out float set) & row.Whole(parts[1], "number of quests", out int quests);
        if (!isValid)
            return null;

        bool isDeleted = IsDeleted(parts.ElementAtOrDefault(2) ?? "");
        return new QuestSet(_system, _section.Section, set, quests, parts.ElementAtOrDefault(3) ?? "", isDeleted);
    }

    /// <summary>Rewards and prices may be written with escaped quotes.</summary>
    Quest? ReadQuest(TableRow row, string[] parts)
    {
        if (IsDaily)
            return ReadDailyQuest(row, parts);

        if (!HasFields(row, parts, QuestFields))
            return null;

        bool isValid = row.Number(parts[0], "quest", out float quest) & row.Whole(parts[1], "category", out int category);
        return !isValid ? null : new Quest(_system, _section!.Section, category, parts[2], parts[3].Replace("\\", ""),
            parts[4].Replace("\\", ""), IsDeleted(parts[5]), _set!.Id, quest);
    }

    /// <summary>Parses a daily quest. Skipping it is free, and its limits may be random.</summary>
    Quest? ReadDailyQuest(TableRow row, string[] parts)
    {
        if (!HasFields(row, parts, DailyQuestFields) || !row.Number(parts[0], "quest", out float quest))
            return null;

        return new Quest(_system, _section!.Section, DailyCategory, parts[1], parts[2].Replace("\\", ""), "", bIsDeleted: false,
            _set!.Id, quest, parts[3], parts[4]);
    }

    static bool HasFields(TableRow row, string[] parts, int least) => parts.Length >= least || row.Fail("the line", "has too few fields");

    static bool IsDeleted(string text) => text.Equals(Deleted, StringComparison.OrdinalIgnoreCase);
}
