using System.Buffers;

namespace Clankdown.Engine.Synthesis;

/// <summary>A growing buffer of mono samples in which layers are mixed. Its memory comes from a pool, because music makes many notes.</summary>
sealed class MixBuffer : IDisposable
{
    const int Longest = 1 << 18, MostOfALength = 4;     // longer arrays are rare and not pooled

    static readonly ArrayPool<float> Pool = ArrayPool<float>.Create(Longest, MostOfALength);     // ArrayPool.Shared would keep some for each thread

    float[] _data = Pool.Rent(Dsp.Rate), _scratch = [];
    int _end;   // the rest of the rented array holds old data

    public Span<float> Samples => _data.AsSpan(0, _end);

    /// <summary>A silent buffer for one layer; valid until the next call.</summary>
    public Span<float> Scratch(float seconds)
    {
        int length = (int)(seconds * Dsp.Rate) + 1;
        if (_scratch.Length < length)
        {
            Return(_scratch);
            _scratch = Pool.Rent(length);
        }
        Array.Clear(_scratch, 0, length);
        return _scratch.AsSpan(0, length);
    }

    public void Add(ReadOnlySpan<float> s, float seconds, float gain)
    {
        int at = Math.Max(0, (int)(seconds * Dsp.Rate));
        Reach(at + s.Length);
        Span<float> to = _data.AsSpan(at, s.Length);
        for (int i = 0; i < s.Length; i++)
            to[i] += s[i] * gain;
    }

    /// <summary>Adds silence to its end.</summary>
    public void Lengthen(float seconds) => Reach(_end + (int)(seconds * Dsp.Rate));

    public void Dispose()
    {
        Return(_data);
        Return(_scratch);
        (_data, _scratch, _end) = ([], [], 0);
    }

    void Reach(int end)
    {
        if (end <= _end)
            return;

        if (end > _data.Length)
        {
            float[] larger = Pool.Rent(Math.Max(end, _data.Length * 2));
            Array.Copy(_data, larger, _end);
            Return(_data);
            _data = larger;
        }
        Array.Clear(_data, _end, end - _end);
        _end = end;
    }

    static void Return(float[] data)
    {
        if (data.Length > 0)
            Pool.Return(data);
    }
}
