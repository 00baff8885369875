using System.Buffers.Binary;

namespace Clankdown.Compatibility;

/// <summary>
/// A picture from outside of the game: a PNG or JPEG, or a text that describes a picture of the game's own art:
/// "picture WIDTH HEIGHT", then a name and its value each ("art foreman-1", "title ui_news_1_title").
/// </summary>
public sealed class Texture
{
    const string SketchMark = "picture ";
    const int MostPixels = 1 << 24;                     // a small file can unpack to more than the memory holds

    static ReadOnlySpan<byte> Png => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    Texture(byte[] data, int width, int height) => (Data, Width, Height) = (data, width, height);

    public byte[] Data { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The names and values of such a text; empty for a PNG or JPEG.</summary>
    public IReadOnlyDictionary<string, string> Sketch { get; private init; } = new Dictionary<string, string>();

    /// <summary>Null if the bytes are no picture, or a much too large one.</summary>
    public static Texture? Read(byte[]? data)
    {
        if (data == null)
            return null;
        if (data.AsSpan().StartsWith(Encoding.ASCII.GetBytes(SketchMark)))
            return ReadSketch(data);

        if (Size(data) is not { Width: > 0, Height: > 0 } size || (long)size.Width * size.Height > MostPixels)
            return null;
        return new(data, size.Width, size.Height);
    }

    static Texture? ReadSketch(byte[] data)
    {
        string[] text = Encoding.UTF8.GetString(data).ReplaceLineEndings("\n").Split('\n');
        string[][] lines = [.. text.Select(line => line.Trim().Split(' ', 2)).Where(words => words.Length == 2)];
        if (lines is not [[_, var size], .. var names] || size.Split(' ') is not [var wide, var high])
            return null;
        if (!int.TryParse(wide, out int width) || !int.TryParse(high, out int height) || width <= 0 || height <= 0)
            return null;

        return new(data, width, height) { Sketch = names.DistinctBy(line => line[0]).ToDictionary(line => line[0], line => line[1]) };
    }

    static (int Width, int Height)? Size(ReadOnlySpan<byte> data)
    {
        const int PngHeader = 24;
        if (data is [0xFF, 0xD8, ..])
            return JpegSize(data);
        if (!data.StartsWith(Png) || data.Length < PngHeader)
            return null;
        return (BinaryPrimitives.ReadInt32BigEndian(data[16..]), BinaryPrimitives.ReadInt32BigEndian(data[20..]));
    }

    /// <summary>A JPEG is a list of segments; the frame segment begins with height and width.</summary>
    static (int Width, int Height)? JpegSize(ReadOnlySpan<byte> data)
    {
        const int HeaderOfFrame = 9;
        int at = 2;
        while (at + HeaderOfFrame <= data.Length && data[at] == 0xFF)
        {
            bool isFrame = data[at + 1] is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
            if (isFrame)
                return (BinaryPrimitives.ReadUInt16BigEndian(data[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(data[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[(at + 2)..]);
        }
        return null;
    }
}
