using System.Buffers.Binary;
using System.Text;
using Clankdown.Desktop;

namespace Clankdown.Tools;

/// <summary>Writes the game's icon for all systems: clankdown.ico, .icns and .png.</summary>
static class ProgramIcon
{
    const int Full = 256;       // pixels; the portrait is not larger

    static readonly int[] OfWindows = [16, 24, 32, 48, 64, Full];

    /// <summary>The sizes of a macOS icon, with their names in the file.</summary>
    static readonly (string Name, int Size)[] OfMac = [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", Full)];

    public static IEnumerable<string> Save(string[] words)
    {
        string folder = Directory.CreateDirectory(new Arguments(words, "").Word(0, "a folder")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "clankdown.png"), WindowIcon.Png(Full));
        File.WriteAllBytes(Path.Combine(folder, "clankdown.ico"), Windows());
        File.WriteAllBytes(Path.Combine(folder, "clankdown.icns"), Mac());
        return [];
    }

    /// <summary>A Windows icon: the number of images, the position of each, then the images.</summary>
    static byte[] Windows()
    {
        const int Head = 6, Entry = 16;
        using MemoryStream file = new();
        using BinaryWriter writer = new(file);
        Write([0, 1, (short)OfWindows.Length]);
        byte[][] pictures = [.. OfWindows.Select(WindowIcon.Png)];
        int place = Head + Entry * pictures.Length;
        foreach (var (size, picture) in OfWindows.Zip(pictures))
        {
            writer.Write([unchecked((byte)size), unchecked((byte)size), 0, 0]);     // 0 means 256
            Write([1, 32]);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }
        foreach (byte[] picture in pictures)
            writer.Write(picture);
        return file.ToArray();

        void Write(short[] numbers) => Array.ForEach(numbers, writer.Write);
    }

    /// <summary>A macOS icon: chunks with a name, a length and their content, all inside of one chunk.</summary>
    static byte[] Mac() => Piece("icns", [.. OfMac.SelectMany(icon => Piece(icon.Name, WindowIcon.Png(icon.Size)))]);

    static byte[] Piece(string name, byte[] content)
    {
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, name.Length + length.Length + content.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. content];
    }
}
