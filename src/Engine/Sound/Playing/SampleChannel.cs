namespace Clankdown.Engine.Playing;

/// <summary>Plays a finished sound.</summary>
/// <param name="from">The sample with which it begins.</param>
sealed class SampleChannel(short[] samples, bool loops, int from) : Channel(comesIn: from > 0)
{
    const float Scale = 1f / short.MaxValue;

    int _at = from;

    protected override bool Read(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (_at >= samples.Length)
            {
                if (!loops || samples.Length == 0)
                    return false;
                _at = 0;
            }
            stereo[i] = stereo[i + 1] = samples[_at++] * Scale;
        }
        return true;
    }
}
