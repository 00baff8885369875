using System.Numerics;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Converts the game's colours for the graphics card.</summary>
static class Tint
{
    public static readonly Vector4 Black = new(0, 0, 0, 1);

    /// <summary>The colour with premultiplied alpha.</summary>
    public static Vector4 Of(Vector4 color, float alpha)
    {
        float a = color.W * alpha;
        return new(color.X * a, color.Y * a, color.Z * a, a);
    }

    /// <summary>Additive blending.</summary>
    public static Vector4 Light(Vector4 color, float alpha) => Of(color, alpha) with { W = 0 };

    public static SKColor ToSkia(this Vector4 color) =>
        new(Byte(color.X), Byte(color.Y), Byte(color.Z), Byte(color.W));

    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
