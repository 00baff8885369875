using System.Runtime.InteropServices;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Samples as a 16-bit sound file, so that one can listen.</summary>
public sealed class WaveFile : IDisposable
{
    const int HeadSize = 36, FormatSize = 16, WholeHead = 44;

    readonly BinaryWriter _file;
    int _size;

    public WaveFile(string file, int channels)
    {
        _file = new(File.Create(file));
        WriteHead(channels);
    }

    public static void Save(string file, ReadOnlySpan<float> s, int channels)
    {
        using WaveFile to = new(file, channels);
        to.Write(s);
    }

    /// <summary>The samples of a file that was written here, its channels in turn.</summary>
    public static float[] Read(string file) =>
        Array.ConvertAll(MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(WholeHead)).ToArray(), x => x / (float)short.MaxValue);

    public void Write(ReadOnlySpan<float> s)
    {
        foreach (float x in s)
            _file.Write((short)(Math.Clamp(x, -1, 1) * short.MaxValue));
        _size += s.Length * sizeof(short);
    }

    /// <summary>Only now it is known how long it has become.</summary>
    public void Dispose()
    {
        _file.Seek(4, SeekOrigin.Begin);
        _file.Write(HeadSize + _size);
        _file.Seek(HeadSize + 4, SeekOrigin.Begin);
        _file.Write(_size);
        _file.Dispose();
    }

    void WriteHead(int channels)
    {
        _file.Write("RIFF"u8);
        _file.Write(HeadSize);
        _file.Write("WAVEfmt "u8);
        _file.Write(FormatSize);
        _file.Write((short)1);
        _file.Write((short)channels);
        _file.Write(Dsp.Rate);
        _file.Write(Dsp.Rate * channels * sizeof(short));
        _file.Write((short)(channels * sizeof(short)));
        _file.Write((short)16);
        _file.Write("data"u8);
        _file.Write(0);
    }
}
