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
        int barsAfter = song.Loops ? BarsOfReturn : (int)MathF.Ceiling(SecondsOfTail / song.BarSeconds);
        int bars = song.Bars + barsAfter, bar = band.BarFrames * 2;
        PassEnd = song.Bars * bar;
        Samples = new float[bar * bars];
        for (int at = 0; at < Samples.Length; at += bar)
            band.Next(Samples.AsSpan(at, bar));
        Squeezed = MathF.Max(0, band.Squeezed);
    }

    public float[] Samples { get; }

    /// <summary>The number of samples without the repetition.</summary>
    public int PassEnd { get; }

    /// <summary>The most that the limiter has taken away, in dB.</summary>
    public float Squeezed { get; }
}
