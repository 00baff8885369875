namespace Clankdown.Engine.Synthesis;

/// <summary>A stereo reverb: the sound is diffused, then runs round in eight delays that feed each other. High frequencies die first.</summary>
sealed class Reverb
{
    const int Lines = 8;
    const float Damping = 0.35f;
    const float Tail = 0.8f;   // of the time until it is 60 dB down

    /// <summary>Lengths without a common factor, so that the room does not ring at one note.</summary>
    static readonly float[] Seconds = [0.0113f, 0.0137f, 0.0157f, 0.0181f, 0.0199f, 0.0223f, 0.0241f, 0.0271f];

    readonly float[][] _lines = new float[Lines][];
    readonly int[] _at = new int[Lines];
    readonly float[] _low = new float[Lines], _gain = new float[Lines], _now = new float[Lines];
    readonly Smear _first = new(0.0048f), _second = new(0.0036f);

    /// <param name="size">1 is a garage; 0.3 a cupboard; 3 a works hall.</param>
    /// <param name="seconds">Time until the tail is 60 dB down.</param>
    public Reverb(float size, float seconds)
    {
        for (int i = 0; i < Lines; i++)
        {
            int length = (int)(Seconds[i] * size * Dsp.Rate) | 1;
            _lines[i] = new float[length];
            _gain[i] = MathF.Pow(10, -3f * length / (seconds * Dsp.Rate));
        }
    }

    /// <summary>By how much it lengthens a sound.</summary>
    public static float Longer(float seconds) => seconds * Tail;

    public void Run(float x, out float left, out float right)
    {
        float[] now = _now;
        for (int i = 0; i < Lines; i++)
            now[i] = _lines[i][_at[i]];
        left = (now[0] + now[2] + now[4] + now[6]) * 0.7f;
        right = (now[1] + now[3] + now[5] + now[7]) * 0.7f;
        Mix(now);
        x = _second.Run(_first.Run(x));
        for (int i = 0; i < Lines; i++)
        {
            // the tiny constant keeps the tail out of the range of numbers in which processors are 50 times slower
            _low[i] += ((x + now[i]) * _gain[i] - _low[i]) * (1 - Damping) + 1e-15f;
            _lines[i][_at[i]] = _low[i];
            if (++_at[i] == _lines[i].Length)
                _at[i] = 0;
        }
    }

    /// <summary>Adds the reverb to the whole sound, which becomes longer by the tail.</summary>
    public static void Surround(MixBuffer sound, float size, float seconds, float gain)
    {
        Reverb room = new(size, seconds);
        sound.Lengthen(Longer(seconds));
        foreach (ref float x in sound.Samples)
        {
            room.Run(x, out float left, out float right);
            x += (left + right) * 0.5f * gain;
        }
    }

    /// <summary>Every delay feeds every other, with as much energy as before (Hadamard matrix, three rounds of pairs).</summary>
    static void Mix(float[] v)
    {
        for (int half = 1; half < Lines; half *= 2)
            for (int from = 0; from < Lines; from += 2 * half)
                for (int i = from; i < from + half; i++)
                    (v[i], v[i + half]) = (v[i] + v[i + half], v[i] - v[i + half]);
        for (int i = 0; i < Lines; i++)
            v[i] *= 0.35355339f;
    }

    /// <summary>Turns one click into many without colouring it (all-pass).</summary>
    sealed class Smear(float seconds)
    {
        const float Amount = 0.65f;

        readonly float[] _line = new float[(int)(seconds * Dsp.Rate) | 1];
        int _at;

        public float Run(float x)
        {
            float old = _line[_at], y = old - Amount * x;
            _line[_at] = x + Amount * y;
            if (++_at == _line.Length)
                _at = 0;
            return y;
        }
    }
}
