namespace Clankdown.Rules;

/// <summary>The game's tables, in content/tables.</summary>
public static class Table
{
    /// <summary>The rows of a table by its name, such as "buffs" for buffs.csv.</summary>
    public static IReadOnlyList<Row> Rows(string name) => Content.Load<DataFile>($"tables/{name}")?.Rows ?? [];
}
