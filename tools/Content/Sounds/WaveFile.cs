using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Writes samples as a 16-bit sound file, so that one can listen.</summary>
static class WaveFile
{
    const int HeadSize = 36, FormatSize = 16;

    public static void Save(string file, ReadOnlySpan<float> s, int channels)
    {
        using BinaryWriter to = new(File.Create(file));
        to.Write("RIFF"u8);
        to.Write(HeadSize + s.Length * 2);
        to.Write("WAVEfmt "u8);
        to.Write(FormatSize);
        to.Write((short)1);
        to.Write((short)channels);
        to.Write(Dsp.Rate);
        to.Write(Dsp.Rate * channels * 2);
        to.Write((short)(channels * 2));
        to.Write((short)16);
        to.Write("data"u8);
        to.Write(s.Length * 2);
        foreach (float x in s)
            to.Write((short)(Math.Clamp(x, -1, 1) * short.MaxValue));
    }
}
