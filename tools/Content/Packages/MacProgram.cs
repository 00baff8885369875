using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Tools;

/// <summary>A macOS program or library for one processor (a Mach-O image) with its code signature. A file may contain several images.</summary>
sealed class MacProgram
{
    public const uint Intel = 0x01000007, Arm = 0x0100000c;

    const uint Universal = 0xcafebabe, Thin = 0xfeedfacf, Directory = 0xfade0c02;
    const int HeaderSize = 32, Segment = 0x19, Signature = 0x1d;

    readonly byte[] _file;
    readonly int _start;

    MacProgram(byte[] file, int start) => (_file, _start) = (file, start);

    /// <summary>All images in a file; none if it is not a program.</summary>
    public static IReadOnlyList<MacProgram> Read(byte[] file)
    {
        if (file.Length < HeaderSize)
            return [];
        if (BinaryPrimitives.ReadUInt32BigEndian(file) != Universal)
            return BinaryPrimitives.ReadUInt32LittleEndian(file) == Thin ? [new(file, 0)] : [];

        int count = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4));
        return [.. Enumerable.Range(0, count).Select(i => new MacProgram(file, BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16 + 20 * i))))];
    }

    /// <summary>The bytes from the beginning of this image. Others may follow it.</summary>
    public ReadOnlySpan<byte> Bytes => _file.AsSpan(_start);

    public uint Processor => Little(_start + 4);

    /// <summary>The position of the signature's load command; null if the image is not signed.</summary>
    public int? SignatureCommand => Commands().Where(command => command.Kind == Signature).Select(command => (int?)command.At).FirstOrDefault();

    /// <summary>The position of the last segment's load command. This segment ends with the signature.</summary>
    public int LastSegment => SegmentCommand("__LINKEDIT");

    /// <summary>The size of the first segment, which holds the code.</summary>
    public ulong CodeSize => BinaryPrimitives.ReadUInt64LittleEndian(_file.AsSpan(SegmentCommand("__TEXT") + 48));

    /// <summary>The position of the signature.</summary>
    public int SignatureStart => _start + (int)Little(SignatureCommand!.Value + 8);

    /// <summary>A part of the signature, by its slot. Slot 0 is the code directory.</summary>
    public byte[]? Blob(uint slot)
    {
        if (SignatureCommand == null)
            return null;

        int start = SignatureStart;
        for (int i = 0; i < Big(start + 8); i++)
            if (Big(start + 12 + 8 * i) == slot)
            {
                int at = start + (int)Big(start + 16 + 8 * i);
                return _file[at..(at + (int)Big(at + 4))];
            }
        return null;
    }

    /// <summary>The hash of the code directory, by which macOS identifies the program.</summary>
    public byte[]? Identity => Blob(0) is { } hashes && BinaryPrimitives.ReadUInt32BigEndian(hashes) == Directory ? SHA256.HashData(hashes)[..20] : null;

    int SegmentCommand(string name)
    {
        return Commands().First(command => command.Kind == Segment && NameOf(command.At) == name).At;

        string NameOf(int segment) => Encoding.ASCII.GetString(_file, segment + 8, 16).TrimEnd('\0');
    }

    IEnumerable<(uint Kind, int At)> Commands()
    {
        int at = _start + HeaderSize;
        for (uint left = Little(_start + 16); left > 0; left--)
        {
            yield return (Little(at), at);
            at += (int)Little(at + 4);
        }
    }

    uint Little(int at) => BinaryPrimitives.ReadUInt32LittleEndian(_file.AsSpan(at));

    uint Big(int at) => BinaryPrimitives.ReadUInt32BigEndian(_file.AsSpan(at));
}
