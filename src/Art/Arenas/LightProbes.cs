using System.Numerics;

namespace Clankdown.Art;

/// <summary>A light probe: the ambient light in the middle of a ring.</summary>
public static class LightProbes
{
    const int Coefficients = 9;

    /// <summary>The shares of light from above and below that a matt surface receives.</summary>
    public const float Above = 0.30f, Below = 0.22f;

    // Shares of what stands behind the ring, of the lights at its sides, and of the far light.
    const float Horizon = 0.4f, Side = 0.06f, Sun = 0.2f;

    const float Even = 1.77245f;        // the first coefficient of an even light of 1

    /// <summary>The first nine spherical harmonics, red, green and blue of each in turn.</summary>
    public static float[] Of(LightKey light)
    {
        Vector3[] sum = new Vector3[Coefficients];
        AddSoft(Vector3.UnitY, light.SceneAbove);
        AddSoft(-Vector3.UnitY, light.SceneBelow);
        AddSoft(-Vector3.UnitX, light.RimLeft * Side);
        AddSoft(Vector3.UnitX, light.RimRight * Side);
        AddSoft(light.SceneDirection, light.SceneColor * Sun);
        AddFromBehind(light.Horizon * Horizon);

        // The colours of the arena, at the brightness of its reflections.
        float reflections = LightKey.GetPixelLuminance(light.MirroredAbove * Above + light.MirroredBelow * Below);
        float share = Even * reflections / LightKey.GetPixelLuminance(sum[0]);
        return [.. sum.SelectMany(color => new[] { color.X * share, color.Y * share, color.Z * share })];

        // A soft light from half the sky, which also reaches surfaces that are turned away a little.
        void AddSoft(Vector3 from, Vector3 color)
        {
            const float Towards = 1.53499f;
            sum[0] += color * Even;
            sum[1] -= color * (Towards * from.Y);
            sum[2] += color * (Towards * from.Z);
            sum[3] -= color * (Towards * from.X);
        }

        void AddFromBehind(Vector3 color)
        {
            const float Towards = 3.06998f, Along = 3.96333f;
            sum[0] += color * Even;
            sum[2] -= color * Towards;
            sum[6] += color * Along;
        }
    }
}
