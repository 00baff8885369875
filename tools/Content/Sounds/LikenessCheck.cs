using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Every robot must be known with closed eyes: no special and no win may sound like that of another one.</summary>
static class LikenessCheck
{
    const float MostLikeness = 0.75f;
    const int Rows = 24, Size = 4096, Hop = Dsp.Rate / 20;
    const float Lowest = 60, Octaves = 7.5f, Floor = -55;

    /// <summary>With the seconds that count.</summary>
    static readonly (string Name, float Seconds)[] Parts =
        [("sp1", 1.3f), ("sp1_blow", 1), ("sp2", 1.7f), ("sp2_blow", 1.4f), ("sp3", 6), ("win", 2)];

    public static void Run(Synth synth, Findings findings)
    {
        foreach (var (part, seconds) in Parts)
        {
            Recipe[] sounds = [.. synth.Book.Sounds.Values.Where(sound => sound.Owner != "" && sound.Name == sound.Owner + part)];
            float[][] pictures = [.. sounds.AsParallel().AsOrdered().Select(sound => Picture(synth.Make(sound), seconds))];
            LeaveOutCommon(pictures);
            for (int a = 0; a < sounds.Length; a++)
                for (int b = 0; b < a; b++)
                    findings.AddIf(Figures.Likeness(pictures[a], pictures[b]) > MostLikeness,
                        sounds[a].Where, $"{sounds[a].Name} sounds like {sounds[b].Name}");
        }
    }

    /// <summary>How loud each third of an octave is at each moment, in dB below the loudest.</summary>
    static float[] Picture(float[] sound, float seconds)
    {
        Array.Resize(ref sound, (int)(seconds * Dsp.Rate));
        float[][] columns = [.. Spectrum.Frames(sound, Size, Hop).Select(Thirds)];
        float top = columns.Max(column => column.Max());
        return [.. columns.SelectMany(column => column).Select(x => MathF.Max(x - top, Floor))];
    }

    static float[] Thirds(float[] frame)
    {
        int Bin(float row) => Math.Max(1, (int)(Lowest * MathF.Pow(2, row * Octaves / Rows) * Size / Dsp.Rate));
        return [.. Enumerable.Range(0, Rows).Select(row => Dsp.ToDb(frame[Bin(row)..(Bin(row + 1) + 1)].Max()))];
    }

    /// <summary>What all of them share tells nobody apart.</summary>
    static void LeaveOutCommon(float[][] pictures)
    {
        for (int k = 0; k < pictures[0].Length; k++)
        {
            float common = pictures.Average(picture => picture[k]);
            foreach (float[] picture in pictures)
                picture[k] -= common;
        }
    }
}
