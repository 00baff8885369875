namespace Clankdown.Engine.Synthesis;

/// <summary>The sum of all tracks with their reverb. Holds the next bar and everything that rings on after it.</summary>
sealed class Stem
{
    const float LongestTail = 6;   // seconds

    readonly Reverb _room;
    readonly int _bar, _longest;
    float[] _dry = [], _send = [];   // grow with the longest note

    /// <param name="bar">Its length in frames.</param>
    public Stem(Song song, int bar)
    {
        (_bar, _longest) = (bar, bar * 2 + (int)(LongestTail * Dsp.Rate));
        _room = new(song.Room.Size, song.Room.Seconds);
        Reach(0);
    }

    public void Add(ReadOnlySpan<float> sound, int at, float gain, float pan, float send)
    {
        float left = gain * Dsp.Sin((1 - pan) * 0.125f), right = gain * Dsp.Sin((1 + pan) * 0.125f);
        int length = Math.Min(sound.Length, _longest - at);
        Reach(at + length);
        for (int i = 0; i < length; i++)
        {
            _dry[2 * (at + i)] += sound[i] * left;
            _dry[2 * (at + i) + 1] += sound[i] * right;
            _send[at + i] += sound[i] * gain * send;
        }
    }

    public void Take(Span<float> to, float gain)
    {
        for (int i = 0; i < _bar; i++)
        {
            _room.Run(_send[i], out float left, out float right);
            to[2 * i] = (_dry[2 * i] + left) * gain;
            to[2 * i + 1] = (_dry[2 * i + 1] + right) * gain;
        }
        Shift(_dry, _bar * 2);
        Shift(_send, _bar);
    }

    void Reach(int end)
    {
        if (end < _send.Length)
            return;

        int bars = end / _bar + 1;
        Array.Resize(ref _send, bars * _bar);
        Array.Resize(ref _dry, bars * _bar * 2);
    }

    static void Shift(float[] data, int by)
    {
        Array.Copy(data, by, data, 0, data.Length - by);
        Array.Clear(data, data.Length - by, by);
    }
}
