namespace Clankdown.Rules;

/// <summary>
/// Parses the tasks of all works: a main file with their number, and a file for each. Marks that begin with "#" say what the next line contains.
/// </summary>
static class QuestReader
{
    const string Path = "quest_system/quest_system", NewList = "#Quest_Set_Starts", NewTask = "#Quest", End = "#EOF", Deleted = "y";

    public static IEnumerable<QuestSection> Read()
    {
        if (GameTable.Open(Path + ".txt").Rows().FirstOrDefault() is not { } main || !main.Int(0, "number of works", out int sections))
            yield break;

        for (int works = 0; works < Math.Min(sections, Career.WorksCount); works++)         // a damaged number could be endless
            if (ReadSection(GameTable.Open($"{Path}_section_{works}.txt"), works) is { questSetList.Count: > 0 } section)
                yield return section;
    }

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
        HasFields(row, fields, 4) && row.Number(fields[0], "set", out float id) && !IsDeleted(fields[2]) ? new(works, id, fields[3]) : null;

    /// <summary>Its fields: its number, category, objective, reward, the price to skip it, and whether it is deleted.</summary>
    static Quest? ReadTask(TableRow row, string[] fields, QuestSet list)
    {
        if (!HasFields(row, fields, 6) || !(row.Number(fields[0], "quest", out float id) & row.Whole(fields[1], "category", out int category)) || IsDeleted(fields[5]))
            return null;

        return new(list.Section, list.Id, id, category, fields[2], Json(fields[3]), Json(fields[4]));
    }

    /// <summary>Its quotes may be escaped.</summary>
    static string Json(string text) => text.Replace("\\", "");

    static bool HasFields(TableRow row, string[] fields, int least) => fields.Length >= least || row.Fail("the line", "has too few fields");

    static bool IsDeleted(string text) => text.Equals(Deleted, StringComparison.OrdinalIgnoreCase);
}
