/*
 * Loads a table's text once, in the constructor, and cuts it into one flat list of cells that the
 * accessors read by position.
 */
namespace Clankdown.Compatibility;

/// <summary>A shipped table of lines and commas. A copy in the player's data folder takes precedence.</summary>
public sealed class CSVReader
{
    const string LocalFolder = "CsvData";

    public readonly string fileData;

    /// <summary>All cells, line after line.</summary>
    public readonly string[] values;

    public CSVReader(string fileName, XMLReaderBase.eParserType type)
    {
        // An empty copy counts as none, so the shipped table is read instead.
        fileData = type switch
        {
            XMLReaderBase.eParserType.LOCAL_DATA => LocalFile.Read(LocalFolder, fileName + ".txt") is { Length: > 0 } own ? own : Packaged(fileName),
            XMLReaderBase.eParserType.RESOURCE => Packaged(fileName),
            _ => "",
        };
        // Line breaks and commas separate alike: "a,1", "b,2" on two lines become a, 1, b, 2.
        // Trimming also removes carriage returns.
        values = fileData.Split(['\n', ','], StringSplitOptions.TrimEntries);
    }

    public string GetRawData() => fileData;
    public string[] GetAllData() => values;
    public string GetStringAtIndex(int index) => values[index];
    public string[] GetDataLevel2(string text, char delimiter) => text.Split(delimiter);
    /// <summary>
    /// Even cells are keys and odd ones their values, which holds only while each line has two
    /// cells.
    /// </summary>
    public string[] GetKeys() => [.. values.Where((_, i) => i % 2 == 0)];
    public string[] GetData() => [.. values.Where((_, i) => i % 2 == 1)];

    static string Packaged(string name)
    {
        if (AssetBundles.LoadText(name) is { } text)
            return text;

        Log.Error($"CSV file is not loaded: {name}");
        return "";
    }
}
