using System.Runtime.InteropServices;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>All takes of a sound as finished 16-bit samples.</summary>
sealed record Samples(short[][] Takes)
{
    public long Size => Takes.Sum(take => take.LongLength) * sizeof(short);

    public static Samples Make(Synth synth, Recipe recipe) =>
        new([.. Enumerable.Range(0, recipe.Takes).Select(take => synth.MakeShort(recipe, take))]);

    /// <summary>Null if these bytes are incomplete.</summary>
    public static Samples? Read(ReadOnlySpan<byte> bytes)
    {
        ReadOnlySpan<int> head = MemoryMarshal.Cast<byte, int>(bytes[..(bytes.Length & ~3)]);
        if (head.Length == 0 || head[0] < 1 || head[0] >= head.Length)
            return null;

        short[][] takes = new short[head[0]][];
        bytes = bytes[((1 + takes.Length) * sizeof(int))..];
        for (int take = 0; take < takes.Length; take++)
        {
            int size = head[1 + take];
            if (size < 0 || size > bytes.Length / sizeof(short))
                return null;
            takes[take] = MemoryMarshal.Cast<byte, short>(bytes[..(size * sizeof(short))]).ToArray();
            bytes = bytes[(size * sizeof(short))..];
        }
        return new(takes);
    }

    /// <summary>The file format: the number of takes, the length of each, then all of them.</summary>
    public byte[] Write()
    {
        int[] head = [Takes.Length, .. Takes.Select(take => take.Length)];
        byte[] bytes = new byte[head.Length * sizeof(int) + Size];
        Span<byte> rest = bytes;
        Add(MemoryMarshal.AsBytes(head.AsSpan()), ref rest);
        foreach (short[] take in Takes)
            Add(MemoryMarshal.AsBytes(take.AsSpan()), ref rest);
        return bytes;

        static void Add(ReadOnlySpan<byte> part, ref Span<byte> rest)
        {
            part.CopyTo(rest);
            rest = rest[part.Length..];
        }
    }
}
