namespace Clankdown.Engine.Synthesis;

/// <summary>A seamless loop, the line `loop` of a recipe: its length, and how much of its beginning and end lies over each other.</summary>
readonly record struct Loop(float Seconds, float Fold)
{
    /// <summary>
    /// Leaves out the first fold, in which the sound gathers, and lays what follows the loop over its beginning with equal
    /// power: no seam, no dip.
    /// </summary>
    public float[] Close(ReadOnlySpan<float> sound)
    {
        int length = (int)(Seconds * Dsp.Rate), fold = (int)(Fold * Dsp.Rate);
        float[] s = new float[Math.Max(sound.Length, length + 2 * fold)];
        sound.CopyTo(s);
        float[] loop = s[fold..(fold + length)];
        for (int i = 0; i < fold; i++)
        {
            float quarter = i / (float)fold * 0.25f;
            loop[i] = loop[i] * Dsp.Sin(quarter) + s[fold + length + i] * Dsp.Sin(quarter + 0.25f);
        }
        return loop;
    }
}
