namespace Clankdown.Engine.Playing;

/// <summary>Plays a finished sound.</summary>
/// <param name="right">The same samples as on the left, unless the sound is stereo.</param>
/// <param name="from">The sample at which it begins.</param>
/// <param name="pitch">The playback speed: how many samples are played in the time of one.</param>
sealed class SampleChannel(short[] left, short[] right, bool loops, int from, float pitch) : Channel(comesIn: from > 0)
{
    const float Scale = 1f / short.MaxValue;

    double _at = from;

    public Guest[] Guests { get; init; } = [];

    protected override bool Read(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (_at >= left.Length)
            {
                if (!loops || left.Length == 0)
                    return false;
                _at -= left.Length;
            }
            int at = (int)_at;
            float part = (float)(_at - at);
            stereo[i] = Between(left, at, part) * Scale;
            stereo[i + 1] = right == left ? stereo[i] : Between(right, at, part) * Scale;
            _at += pitch;
        }
        foreach (Guest guest in Guests)
            guest.AddTo(stereo);
        return true;
    }

    /// <summary>Interpolates between two samples.</summary>
    float Between(short[] samples, int at, float part) => float.Lerp(At(samples, at), At(samples, at + 1), part);

    float At(short[] samples, int i)
    {
        if (i < samples.Length)
            return samples[i];
        return loops ? samples[i - samples.Length] : 0;
    }
}
