namespace Clankdown.Engine;

/// <summary>The shipped texts of one language, by key.</summary>
sealed class TextTable : Dictionary<string, string>
{
    public TextTable(DataFile file)
    {
        foreach (Row row in file.Rows)
            this[row["key"]] = row["text"];
    }
}
