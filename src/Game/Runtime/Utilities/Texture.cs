using System.Buffers.Binary;

namespace Clankdown.Game;

/// <summary>A picture that came from outside the game, as it was sent: PNG or JPEG.</summary>
public sealed class Texture
{
    static ReadOnlySpan<byte> Png => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    Texture(byte[] data, int width, int height) => (Data, Width, Height) = (data, width, height);

    public byte[] Data { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Null when the bytes are no such picture.</summary>
    public static Texture? Read(byte[]? data) =>
        data == null || Size(data) is not { Width: > 0, Height: > 0 } size ? null : new(data, size.Width, size.Height);

    static (int Width, int Height)? Size(ReadOnlySpan<byte> data)
    {
        const int PngHeader = 24;
        if (data.StartsWith(Png))
            return data.Length < PngHeader ? null : (BinaryPrimitives.ReadInt32BigEndian(data[16..]), BinaryPrimitives.ReadInt32BigEndian(data[20..]));
        return data is [0xFF, 0xD8, ..] ? JpegSize(data) : null;
    }

    /// <summary>A JPEG is a chain of segments; the frame's own begins with its height and width.</summary>
    static (int Width, int Height)? JpegSize(ReadOnlySpan<byte> data)
    {
        const int HeaderOfFrame = 9;
        for (int at = 2; at + HeaderOfFrame <= data.Length && data[at] == 0xFF; at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[(at + 2)..]))
            if (data[at + 1] is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (BinaryPrimitives.ReadUInt16BigEndian(data[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(data[(at + 5)..]));
        return null;
    }
}
