namespace Clankdown.Engine.Synthesis;

/// <summary>The hiss, rush and rumble behind `noise`: white, pink and brown.</summary>
sealed class Noise : Generator
{
    /// <summary>All colours, by name.</summary>
    public static readonly IReadOnlyDictionary<string, Noise> All = new Dictionary<string, Noise>
    {
        ["white"] = new(White),
        ["pink"] = new(Pink),
        ["brown"] = new(Brown),
    };

    delegate void Colour(Span<float> s, ref Chance chance);

    readonly Colour _fill;

    Noise(Colour fill) => _fill = fill;

    public override void AddTo(Span<float> s, in Layer layer, ref Chance chance) => _fill(s, ref chance);

    static void White(Span<float> s, ref Chance chance)
    {
        foreach (ref float x in s)
            x = chance.Both();
    }

    /// <summary>Three smoothed noises of different slowness together fall by about 3 dB an octave.</summary>
    static void Pink(Span<float> s, ref Chance chance)
    {
        float slow = 0, middle = 0, fast = 0;
        foreach (ref float x in s)
        {
            float white = chance.Both();
            slow = 0.99765f * slow + white * 0.0990460f;
            middle = 0.96300f * middle + white * 0.2965164f;
            fast = 0.57000f * fast + white * 1.0526913f;
            x = (slow + middle + fast + white * 0.1848f) * 0.45f;
        }
    }

    static void Brown(Span<float> s, ref Chance chance)
    {
        float sum = 0;
        foreach (ref float x in s)
            x = sum = sum * 0.995f + chance.Both() * 0.09f;
    }
}
