namespace Clankdown.Engine.Synthesis;

/// <summary>A seamless loop, the line `loop` of a recipe: its length, and the seconds for which its end is cross-faded into its beginning.</summary>
readonly record struct Loop(float Seconds, float Fold)
{
    /// <summary>
    /// Skips the first fold, in which the sound builds up, and cross-fades what follows the loop into its beginning with equal power.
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
