using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Tools;

/// <summary>
/// The code directory in the signature of a macOS program: a list of hashes. First come those of the files that belong to the program, in reverse
/// order, then one for each page of the program itself.
/// </summary>
static class CodeDirectory
{
    public const int Requirements = 2;          // slot 1 is Info.plist, slot 3 the list of all files

    const uint Magic = 0xfade0c02, Version = 0x20400, AdHoc = 2;
    const int Header = 88, Hash = SHA256.HashSizeInBytes, PageBits = 12;
    const byte Sha256 = 2;
    const ulong MainProgram = 1;

    /// <param name="program">The file up to its signature.</param>
    /// <param name="codeSize">The size of the first segment, which holds the code.</param>
    /// <param name="belonging">The contents of slots 1, 2 and 3.</param>
    public static byte[] Write(string name, ReadOnlySpan<byte> program, ulong codeSize, params byte[][] belonging)
    {
        byte[] id = [.. Encoding.UTF8.GetBytes(name), 0];
        int pages = (program.Length + (1 << PageBits) - 1) >> PageBits, first = Header + id.Length + Hash * belonging.Length;
        byte[] list = new byte[first + Hash * pages];
        uint[] fields = [Magic, (uint)list.Length, Version, AdHoc, (uint)first, Header, (uint)belonging.Length, (uint)pages, (uint)program.Length];
        for (int i = 0; i < fields.Length; i++)
            BinaryPrimitives.WriteUInt32BigEndian(list.AsSpan(4 * i), fields[i]);
        (list[36], list[37], list[39]) = (Hash, Sha256, PageBits);
        BinaryPrimitives.WriteUInt64BigEndian(list.AsSpan(72), codeSize);
        BinaryPrimitives.WriteUInt64BigEndian(list.AsSpan(80), MainProgram);
        id.CopyTo(list, Header);
        for (int slot = 1; slot <= belonging.Length; slot++)
            SHA256.HashData(belonging[slot - 1], list.AsSpan(first - Hash * slot));
        for (int page = 0; page < pages; page++)
            HashOf(program, page, program.Length).CopyTo(list, first + Hash * page);
        return list;
    }

    /// <summary>The first thing that has changed since it was signed, or null.</summary>
    public static string? Mistake(byte[] list, ReadOnlySpan<byte> file, params byte[][] belonging)
    {
        int first = Number(list, 16), pages = Number(list, 28), limit = Number(list, 32);
        for (int slot = 1; slot <= belonging.Length; slot++)
        {
            bool isListed = slot <= Number(list, 24);
            if (!isListed || !IsAt(first - Hash * slot, SHA256.HashData(belonging[slot - 1])))
                return $"slot {slot} has another hash";
        }
        for (int page = 0; page < pages; page++)
            if (!IsAt(first + Hash * page, HashOf(file, page, limit)))
                return $"page {page} has another hash";
        return null;

        bool IsAt(int at, byte[] hash) => list.AsSpan(at, Hash).SequenceEqual(hash);
    }

    static byte[] HashOf(ReadOnlySpan<byte> program, int page, int end) =>
        SHA256.HashData(program[(page << PageBits)..Math.Min((page + 1) << PageBits, end)]);

    static int Number(byte[] list, int at) => BinaryPrimitives.ReadInt32BigEndian(list.AsSpan(at));
}
