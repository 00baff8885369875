namespace Clankdown.Tools;

/// <summary>
/// A row of clips/portraits.csv: corrections for the camera. Turn and tilt are in degrees, right and up are shares of the picture.
/// "Face" is the middle and height of a face that cannot be found by its eyes, as shares of the picture.
/// </summary>
record Sitting(float Turn, float Tilt, float Zoom, float Right, float Up, float[] Face)
{
    public static readonly Sitting Usual = new(0, 0, 1, 0, 0, []);

    const string Table = "clips/portraits.csv";

    public static Dictionary<string, Sitting> ReadAll() => new DataFile(Table, Cast.Folder.Text(Table)!).Rows.ToDictionary(row => row["robot"], Read);

    static Sitting Read(Row row)
    {
        float[] face = [.. row["face"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Numeral.Read)];
        return new(row.Number("turn"), row.Number("tilt"), row.Number("zoom"), row.Number("right"), row.Number("up"), face);
    }
}
