using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// A number in a particle recipe: "2", "2..5" at random, "2~9" from the weakest to the strongest effect,
/// "0>1>0" over the life of a particle; "0>1@.1>0" says when, as a share of its life. All together: "1~2..3~5>0".
/// </summary>
public readonly struct Curve
{
    readonly (float Age, float Low, float High)[] _keys;

    public Curve(float always) => _keys = [(0, always, always)];

    public Curve(string text, float strength)
    {
        string[] words = text.Split('>');
        _keys = new (float, float, float)[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            string[] when = Ends(words[i], "@"), range = Ends(when[0], "..");
            float age = when.Length > 1 ? Numeral.Read(when[1]) : words.Length > 1 ? i / (words.Length - 1f) : 0;
            _keys[i] = (age, ByStrength(range[0], strength), ByStrength(range[^1], strength));
        }
    }

    Curve((float, float, float)[] keys) => _keys = keys;

    public Curve Times(float factor) => new([.. _keys.Select(k => (k.Age, k.Low * factor, k.High * factor))]);

    static float ByStrength(string text, float strength)
    {
        string[] ends = Ends(text, "~");
        return float.Lerp(Numeral.Read(ends[0]), Numeral.Read(ends[^1]), strength);
    }

    static string[] Ends(string text, string between) =>
        text.Split(between) is { Length: <= 2 } ends ? ends : throw new FormatException($"\"{text}\" has more than one {between}");

    /// <param name="age">From 0 to 1.</param>
    /// <param name="chance">A random number from 0 to 1 that a particle keeps for life.</param>
    public float At(float age, float chance)
    {
        int next = 1;
        while (next < _keys.Length && _keys[next].Age < age)
            next++;
        var (from, low, high) = _keys[next - 1];
        float here = float.Lerp(low, high, chance);
        if (next == _keys.Length)
            return here;

        var (to, nextLow, nextHigh) = _keys[next];
        return float.Lerp(here, float.Lerp(nextLow, nextHigh, chance), Math.Clamp((age - from) / MathF.Max(to - from, 1e-4f), 0, 1));
    }

    public float Most => _keys.Max(k => MathF.Max(k.Low, k.High));
}
