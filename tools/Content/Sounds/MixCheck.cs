using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measures a finished song: loudness, peaks, and the transition from its end to its beginning.</summary>
public static class MixCheck
{
    const float MostPeak = -0.9f;         // dB
    const float MostSqueezed = 3;         // dB that the limiter takes away; more is audible as pumping

    public static IEnumerable<string> Run(Synth synth, Song song, Findings findings)
    {
        Recording recording = new(synth, song);
        findings.AddIf(recording.Squeezed > MostSqueezed, song.File, $"the limiter takes {recording.Squeezed:0.0} dB: turn the song down");
        yield return $"{song.Name}: {song.Bars} bars, {song.Seconds:0} s, the limiter takes {recording.Squeezed:0.0} dB";
        yield return Judge(song, recording.Samples, recording.PassEnd, findings);
        foreach (Track track in song.Tracks)
            yield return $"  {track.Name,-6} alone {Meter.Integrated(new Recording(synth, song.Solo(track)).Samples, 2):0.0} LUFS";
    }

    static string Judge(Song song, float[] all, int passEnd, Findings findings)
    {
        float peak = Meter.Peak(all);
        findings.AddIf(peak > MostPeak, song.File, $"peaks at {peak:0.0} dB");
        findings.AddIf(song.Loops && Jump(all, passEnd) > 1, song.File, "clicks when it begins again");
        return $"  {Meter.Integrated(all.AsSpan(0, song.Loops ? passEnd : all.Length), 2):0.0} LUFS, peak {peak:0.0} dB";
    }

    /// <summary>The largest step between two samples at the transition, compared with the largest in the second around it.</summary>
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
