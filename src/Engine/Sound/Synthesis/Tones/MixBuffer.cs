using System.Buffers;

namespace Clankdown.Engine.Synthesis;

/// <summary>Mono samples that grow as layers are laid over each other. Its memory is borrowed: music makes many notes.</summary>
sealed class MixBuffer
{
    float[] _data = ArrayPool<float>.Shared.Rent(Dsp.Rate), _scratch = [];
    int _end;   // what lies behind is left over from others

    /// <summary>Silent room for one layer; valid until the next call.</summary>
    public Span<float> Scratch(float seconds)
    {
        int length = (int)(seconds * Dsp.Rate) + 1;
        if (_scratch.Length < length)
        {
            Return(_scratch);
            _scratch = ArrayPool<float>.Shared.Rent(length);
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

    /// <summary>The finished mix. The buffer is empty afterwards and must not be used again.</summary>
    public float[] Take()
    {
        float[] result = _data[.._end];
        Return(_data);
        Return(_scratch);
        _data = _scratch = [];
        return result;
    }

    void Reach(int end)
    {
        if (end <= _end)
            return;
        if (end > _data.Length)
        {
            float[] larger = ArrayPool<float>.Shared.Rent(Math.Max(end, _data.Length * 2));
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
            ArrayPool<float>.Shared.Return(data);
    }
}
