namespace Clankdown.Engine;

/// <summary>The texts of one language as they were shipped.</summary>
sealed class TextTable
{
    readonly Dictionary<string, string> _texts = [];

    public TextTable(DataFile file)
    {
        foreach (Row row in file.Rows)
            _texts[row["key"]] = row["text"];
    }

    public string? Find(string term) => _texts.GetValueOrDefault(term);
}
