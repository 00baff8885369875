namespace Clankdown.Engine;

/// <summary>The shipped texts of one language.</summary>
sealed class TextTable
{
    readonly Dictionary<string, string> _texts = [];

    public TextTable(DataFile file)
    {
        Mistakes = file.Rows.Count > 0 || file.Mistakes.Count > 0 ? file.Mistakes : [$"{file.Name}:1: there is no text"];
        foreach (Row row in file.Rows)
            _texts[row["key"]] = row["text"];
    }

    /// <summary>Each names its file and line. Texts are read once for all games, so each game logs them itself.</summary>
    public IReadOnlyList<string> Mistakes { get; }

    public string? Find(string term) => _texts.GetValueOrDefault(term);
}
