using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// A number in a particle recipe: "2", "2..5" at random, "2~9" from the weakest to the strongest effect,
/// "0>1>0" over the life of a particle; "0>1@.1>0" says when, as a share of its life. All together: "1~2..3~5>0".
/// </summary>
public readonly struct Curve
{
    readonly record struct Key(float Age, float Low, float High);

    readonly Key[] _keys;

    public Curve(float always) => _keys = [new(0, always, always)];

    public Curve(string text, float strength)
    {
        string[] words = text.Split('>');
        _keys = new Key[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            string[] when = Ends(words[i], "@"), range = Ends(when[0], "..");
            float age = 0;
            if (when.Length > 1)
                age = Numeral.Read(when[1]);
            else if (words.Length > 1)
                age = i / (words.Length - 1f);
            _keys[i] = new(age, ByStrength(range[0], strength), ByStrength(range[^1], strength));
        }
    }

    Curve(Key[] keys) => _keys = keys;

    public Curve Times(float factor) => new([.. _keys.Select(key => new Key(key.Age, key.Low * factor, key.High * factor))]);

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
        Key from = _keys[next - 1];
        float last = float.Lerp(from.Low, from.High, chance);
        if (next == _keys.Length)
            return last;
        Key to = _keys[next];
        float done = Math.Clamp((age - from.Age) / MathF.Max(to.Age - from.Age, 1e-4f), 0, 1);
        return float.Lerp(last, float.Lerp(to.Low, to.High, chance), done);
    }

    public float Most => _keys.Max(k => MathF.Max(k.Low, k.High));
}
