using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measures the finished sound of a song: loudness, peaks, balance between low and high, the return of the loop.</summary>
public static class MixCheck
{
    const float MostPeak = -0.9f;         // dB
    const float MostSqueezed = 3;         // dB taken by the limiter; more is heard as pumping
    const float MostContrast = 8;         // LUFS between two sections

    static readonly (float Softest, float Loudest) Piece = (-18.5f, -15.5f), Stinger = (-21, -15);   // LUFS

    /// <summary>Share of the energy in dB of the whole. 1 to 4 kHz stays free for the blows.</summary>
    static readonly (string Band, float Least, float Most)[] Balance =
        [("sub", -16, -3.5f), ("low", -10, -1.5f), ("mid", -11, -1.5f), ("hit", -24, -9), ("high", -45, -14)];

    public static IEnumerable<string> Run(Synth synth, Song song, Findings findings)
    {
        Recording recording = new(synth, song);
        findings.AddIf(recording.Squeezed > MostSqueezed, song.File, $"the limiter takes {recording.Squeezed:0.0} dB: turn the song down");
        yield return $"{song.Name}: {song.Bars} bars, {song.Seconds:0} s, the limiter takes {recording.Squeezed:0.0} dB";
        yield return Judge(song, "calm", recording.Calm, recording.PassEnd, findings);
        if (recording.Full != recording.Calm)
            yield return Judge(song, "full", recording.Full, recording.PassEnd, findings);
        foreach (Track track in song.Tracks)
            yield return $"  {track.Name,-6} alone {Meter.Integrated(new Recording(synth, song.Solo(track)).Full, 2):0.0} LUFS";
    }

    static string Judge(Song song, string mix, float[] all, int passEnd, Findings findings)
    {
        void Rule(bool isWrong, string what) => findings.AddIf(isWrong, song.File, $"{mix}: {what}");
        ReadOnlySpan<float> pass = all.AsSpan(0, song.Loops ? passEnd : all.Length);
        float loudness = Meter.Integrated(pass, 2), peak = Meter.Peak(all);
        (float softest, float loudest) = song.Loops ? Piece : Stinger;
        Rule(loudness < softest || loudness > loudest, $"{loudness:0.0} LUFS; {softest} to {loudest} are wanted");
        Rule(peak > MostPeak, $"peaks at {peak:0.0} dB");

        float[] balance = Spectrum.Balance(Spectrum.Mono(pass));
        foreach (var (band, least, most) in Balance)
        {
            float share = balance[Array.FindIndex(Spectrum.Bands, b => b.Name == band)];
            Rule(share < least || share > most, $"{band} has {share:0} dB of the energy; {least} to {most} are wanted");
        }

        float[] sections = SectionLoudness(song, all);
        Rule(sections.Max() - sections.Min() > MostContrast, $"the quietest section lies {sections.Max() - sections.Min():0} dB below the loudest");
        Rule(song.Loops && Jump(all, passEnd) > 1, "clicks when it begins again");
        return $"  {mix} {loudness:0.0} LUFS, peak {peak:0.0} dB, {string.Join(", ", Spectrum.Bands.Select((band, i) => $"{band.Name} {balance[i]:0}"))}; "
            + string.Join(", ", song.Order.Select((section, i) => $"{section.Name} {sections[i]:0.0}"));
    }

    static float[] SectionLoudness(Song song, float[] all)
    {
        int bar = (int)MathF.Round(song.BarSeconds * Dsp.Rate) * 2, at = 0;
        return [.. song.Order.Select(section => Meter.Integrated(all.AsSpan(at, -at + (at += section.Chords.Length * bar)), 2))];
    }

    /// <summary>Largest step between two samples at the return, compared with the largest in the second round it.</summary>
    static float Jump(float[] s, int at)
    {
        return Largest(at - 4, at + 4) / Largest(at - Dsp.Rate, at + Dsp.Rate);

        float Largest(int from, int to)
        {
            float most = 1e-6f;
            for (int i = from; i < to; i++)
                most = MathF.Max(most, MathF.Abs(s[i] - s[i - 2]));
            return most;
        }
    }
}
