using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>A song as samples (interleaved stereo): the whole song once, then the beginning of its repetition, or its tail.</summary>
sealed class Recording
{
    const int BarsOfReturn = 4;
    const float SecondsOfTail = 3;

    public Recording(Synth synth, Song song)
    {
        Band band = new(synth, song);
        bool isHot = song.Tracks.Any(track => track.IsHot);
        int barsAfter = song.Loops ? BarsOfReturn : (int)MathF.Ceiling(SecondsOfTail / song.BarSeconds);
        int bars = song.Bars + barsAfter, bar = band.BarFrames * 2;
        PassEnd = song.Bars * bar;
        Calm = new float[bar * bars];
        Full = isHot ? new float[bar * bars] : Calm;
        float[] spare = new float[bar];
        for (int at = 0; at < Calm.Length; at += bar)
            band.Next(Calm.AsSpan(at, bar), isHot ? Full.AsSpan(at, bar) : spare);
        Squeezed = MathF.Max(0, band.Squeezed);
    }

    /// <summary>Without the tracks that are only played in a heated fight.</summary>
    public float[] Calm { get; }

    /// <summary>With them; the same samples if the song has none.</summary>
    public float[] Full { get; }

    /// <summary>The number of samples without the repetition.</summary>
    public int PassEnd { get; }

    /// <summary>The most that the limiters have taken away, in dB.</summary>
    public float Squeezed { get; }
}
