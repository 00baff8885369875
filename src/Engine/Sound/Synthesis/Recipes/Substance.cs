namespace Clankdown.Engine.Synthesis;

/// <summary>The sound of a material when it is struck.</summary>
/// <param name="Partials">As factors of the lowest one.</param>
/// <param name="Damp">How much faster high ones decay.</param>
/// <param name="Tilt">How much softer high ones are, in dB an octave.</param>
public sealed record Substance(float[] Partials, float Damp, float Tilt)
{
    /// <summary>material NAME partials… damp NUMBER tilt NUMBER</summary>
    public static Substance Read(TextLine line)
    {
        List<float> partials = [];
        float damp = 0.5f, tilt = -4;
        for (int i = 2; i < line.Words.Length; i++)
        {
            if (line[i] == "damp")
                damp = line.Number(++i);
            else if (line[i] == "tilt")
                tilt = line.Number(++i);
            else
                partials.Add(line.Number(i));
        }
        return new([.. partials], damp, tilt);
    }
}
