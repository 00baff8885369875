namespace Clankdown.Engine.Playing;

/// <summary>Plays a finished sound.</summary>
/// <param name="from">The sample with which it begins.</param>
/// <param name="pitch">How many of its samples pass in the time of one.</param>
sealed class SampleChannel(short[] samples, bool loops, int from, float pitch = 1) : Channel(comesIn: from > 0)
{
    const float Scale = 1f / short.MaxValue;

    double _at = from;

    protected override bool Read(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (_at >= samples.Length)
            {
                if (!loops || samples.Length == 0)
                    return false;
                _at -= samples.Length;
            }
            stereo[i] = stereo[i + 1] = Between((int)_at, (float)(_at % 1)) * Scale;
            _at += pitch;
        }
        return true;
    }

    /// <summary>The curve through four samples, between the middle two of them.</summary>
    float Between(int at, float part)
    {
        float a = At(at - 1), b = At(at), c = At(at + 1), d = At(at + 2);
        return b + part / 2 * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    }

    float At(int i) => (uint)i < (uint)samples.Length ? samples[i] : loops ? samples[(i + samples.Length) % samples.Length] : 0;
}
