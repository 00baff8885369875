namespace Clankdown.Compatibility;

/// <summary>How many tasks each set of a works had when they were numbered set by set.</summary>
public sealed record QuestDataStruct(int id, int no_of_set, int[] no_of_quest_in_set)
{
    internal static QuestDataStruct Read(TableRow row) =>
        new(Util.ConvertStringToInt(row[0], 0), Util.ConvertStringToInt(row[1], 0), [.. row[2].Split('^').Select(count => Util.ConvertStringToInt(count, 0))]);
}
