using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>
/// A sound that is heard in an ambience now and then. Its pauses, side and distance are random, so that the ambience never repeats itself.
/// </summary>
/// <param name="least">Seconds of the shortest pause; the first one may be shorter.</param>
/// <param name="most">Seconds of the longest.</param>
sealed class Guest(Samples samples, float least, float most, Random random)
{
    const float Farthest = 6;       // dB by which it is softer at the greatest distance

    SampleChannel? _sound;
    int _take = random.Next(samples.Takes.Length), _pause = (int)(random.NextSingle() * least * Dsp.Rate);

    public void AddTo(Span<float> stereo)
    {
        _pause -= stereo.Length / 2;
        if (_pause > 0)
            return;

        _sound ??= Begin();
        _sound.AddTo(stereo);
        if (_sound.IsOver)
            (_sound, _pause) = (null, (int)(float.Lerp(least, most, random.NextSingle()) * Dsp.Rate));
    }

    SampleChannel Begin()
    {
        _take = (_take + 1) % samples.Takes.Length;
        SampleChannel sound = new(samples.Takes[_take], samples.Takes[_take], loops: false, from: 0, pitch: 1);
        sound.Set(Dsp.FromDb(-Farthest * random.NextSingle()), 2 * random.NextSingle() - 1, isPaused: false);
        return sound;
    }
}
