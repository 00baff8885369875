namespace Clankdown.Engine.Synthesis;

/// <summary>A state-variable filter: low-pass, band-pass and high-pass at once. It may be swept while it runs.</summary>
public struct Filter
{
    float _k, _a1, _a2, _a3, _z1, _z2;

    public float Low { get; private set; }

    public float High { get; private set; }

    /// <summary>Band pass with a level of 1 at its centre.</summary>
    public float Band { get; private set; }

    public void Set(float hz, float q)
    {
        hz = Math.Clamp(hz, 10, Dsp.Rate * 0.45f);
        float g = MathF.Tan(MathF.PI * hz / Dsp.Rate);
        _k = 1 / MathF.Max(q, 0.1f);
        _a1 = 1 / (1 + g * (g + _k));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    public void Run(float x)
    {
        float v3 = x - _z2;
        float band = _a1 * _z1 + _a2 * v3;
        Low = _z2 + _a2 * _z1 + _a3 * v3;
        _z1 = 2 * band - _z1;
        _z2 = 2 * Low - _z2;
        Band = band * _k;
        High = x - Band - Low;
    }
}
