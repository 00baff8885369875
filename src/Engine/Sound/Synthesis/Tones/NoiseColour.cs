namespace Clankdown.Engine.Synthesis;

/// <summary>The hiss, rush and rumble behind `noise`: white, pink and brown.</summary>
static class NoiseColour
{
    static readonly string[] Names = ["white", "pink", "brown"];

    /// <summary>Throws a <see cref="ContentError"/> if there is no such noise.</summary>
    public static void Check(in Layer layer)
    {
        if (!Names.Contains(layer.What))
            throw new ContentError(layer.Where, $"there is no {layer.What} noise: write white, pink or brown");
    }

    public static void Fill(in Layer layer, Span<float> s, ref Chance chance)
    {
        switch (layer.What)
        {
            case "white":
                foreach (ref float x in s)
                    x = chance.Both();
                break;
            case "pink":
                Pink(s, ref chance);
                break;
            default:
                float sum = 0;
                foreach (ref float x in s)
                    x = sum = sum * 0.995f + chance.Both() * 0.09f;
                break;
        }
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
}
