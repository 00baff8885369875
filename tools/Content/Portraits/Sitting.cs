namespace Clankdown.Tools;

/// <summary>
/// A row of clips/portraits.csv: adjustments to what the camera does by itself. Turn and tilt in degrees, right and up as shares of the picture.
/// A robot with more to its face than the eyes also says where the face is: its middle and its height, as shares of the picture.
/// </summary>
record Sitting(float Turn, float Tilt, float Zoom, float Right, float Up, float[] Face)
{
    public static readonly Sitting Usual = new(0, 0, 1, 0, 0, []);

    public static Dictionary<string, Sitting> ReadAll() =>
        File.ReadLines(Path.Combine(Cast.Folder.Place, "clips/portraits.csv")).Skip(1).Select(row => row.Split(',')).ToDictionary(c => c[0], c =>
        {
            float[] n = [.. c[1..6].Select(Numeral.Read)];
            return new Sitting(n[0], n[1], n[2], n[3], n[4], [.. c[6].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Numeral.Read)]);
        });
}
