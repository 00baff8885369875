namespace Clankdown.Tools;

/// <summary>The design tables in content/tables. Tables in other folders have their path as name: "services/seasons".</summary>
public sealed class DesignTables(ContentFolder content)
{
    const string Folder = "tables/";

    readonly Dictionary<string, DataFile> _tables = [];

    public ContentFolder Content => content;

    /// <summary>The rows of a table, in its order.</summary>
    public IReadOnlyList<Row> this[string name] => Open(name).Rows;

    /// <summary>A number of balance.csv, as text.</summary>
    public string Number(string name)
    {
        Row? found = this["balance"].FirstOrDefault(row => row["name"] == name);
        return found?["value"] ?? throw new ContentError(Open("balance").Name, $"the row \"{name}\" is missing");
    }

    /// <summary>The mistakes found in the tables so far.</summary>
    public IEnumerable<string> Mistakes => _tables.Values.SelectMany(t => t.Mistakes);

    public DataFile Open(string name)
    {
        string file = $"{(name.Contains('/') ? "" : Folder)}{name}.csv";
        if (!_tables.TryGetValue(file, out DataFile? table))
            _tables[file] = table = new($"content/{file}", content.Text(file) ?? "");
        return table;
    }
}
