using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>
/// A sound that is heard in an ambience now and then. Its pauses, side and distance are random, so that the ambience never repeats itself.
/// </summary>
/// <param name="least">Seconds of the shortest pause; the first one may be shorter.</param>
/// <param name="most">Seconds of the longest.</param>
sealed class Guest(short[][] takes, float least, float most, Random random)
{
    const float Farthest = 6;       // dB by which it is softer at the greatest distance

    SampleChannel? _sound;
    int _pause = (int)(random.NextSingle() * least * Dsp.Rate);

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
        short[] take = takes[random.Next(takes.Length)];
        SampleChannel sound = new(take, take, loops: false, from: 0, pitch: 1);
        sound.Set(Dsp.FromDb(-Farthest * random.NextSingle()), 2 * random.NextSingle() - 1, isPaused: false);
        return sound;
    }
}
