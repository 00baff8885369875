namespace Clankdown.Tools;

/// <summary>What designers edit (content/tables), and what the game's data files are made from.</summary>
public sealed class DesignTables(ContentFolder content)
{
    const string Folder = "tables";

    readonly Dictionary<string, DataFile> _tables = [];

    /// <summary>The rows of a table, in its order.</summary>
    public IReadOnlyList<Row> this[string name] => Open(name).Rows;

    /// <summary>What was found wrong in the tables so far.</summary>
    public IEnumerable<string> Mistakes => _tables.Values.SelectMany(t => t.Mistakes);

    public DataFile Open(string name)
    {
        if (!_tables.TryGetValue(name, out DataFile? table))
            _tables[name] = table = new($"content/{Folder}/{name}.csv", content.Text($"{Folder}/{name}.csv") ?? "");
        return table;
    }
}
