namespace Clankdown.Tools;

/// <summary>
/// A row of clips/portraits.csv: adjustments to what the camera does by itself. Turn and tilt in degrees, right and up as shares of the picture.
/// A robot with more to its face than the eyes also says where the face is: its middle and its height, as shares of the picture.
/// </summary>
record Sitting(float Turn, float Tilt, float Zoom, float Right, float Up, float[] Face)
{
    public static readonly Sitting Usual = new(0, 0, 1, 0, 0, []);

    const string Table = "clips/portraits.csv";

    public static Dictionary<string, Sitting> ReadAll() => new DataFile(Table, Cast.Folder.Text(Table)!).Rows.ToDictionary(row => row["robot"], row =>
        new Sitting(row.Number("turn"), row.Number("tilt"), row.Number("zoom"), row.Number("right"), row.Number("up"),
            [.. row["face"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Numeral.Read)]));
}
