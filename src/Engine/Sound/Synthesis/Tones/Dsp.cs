namespace Clankdown.Engine.Synthesis;

/// <summary>The arithmetic that all parts of the synthesiser share.</summary>
public static class Dsp
{
    /// <summary>The sample rate, in Hz.</summary>
    public const int Rate = 48000;

    const int TableSize = 4096;

    static readonly float[] Table = [.. Enumerable.Range(0, TableSize + 1).Select(i => (float)Math.Sin(i * 2 * Math.PI / TableSize))];

    /// <summary>Sine of a phase counted in turns (0 to 1).</summary>
    public static float Sin(float turns)
    {
        turns -= MathF.Floor(turns);
        float x = turns * TableSize;
        int i = Math.Min((int)x, TableSize - 1);
        return Table[i] + (Table[i + 1] - Table[i]) * (x - i);
    }

    public static float FromDb(float db) => MathF.Pow(10, db / 20);

    public static float ToDb(float gain) => 20 * MathF.Log10(MathF.Max(gain, 1e-7f));

    /// <summary>Soft saturation: straight for small values, never above 1.</summary>
    public static float Soft(float x) => x switch
    {
        > 3 => 1,
        < -3 => -1,
        _ => x * (27 + x * x) / (27 + 9 * x * x),
    };
}
