using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Writes samples to a 16-bit WAV file.</summary>
static class WaveFile
{
    const int HeadSize = 36, FormatSize = 16;

    public static void Save(string path, ReadOnlySpan<float> samples, int channels)
    {
        int size = samples.Length * sizeof(short);
        using BinaryWriter file = new(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeadSize + size);
        file.Write("WAVEfmt "u8);
        file.Write(FormatSize);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Dsp.Rate);
        file.Write(Dsp.Rate * channels * sizeof(short));
        file.Write((short)(channels * sizeof(short)));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        foreach (float x in samples)
            file.Write((short)(Math.Clamp(x, -1, 1) * short.MaxValue));
    }
}
