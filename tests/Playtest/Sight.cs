using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Clankdown.Playtest;

/// <summary>What something adds to a picture: how many pixels look different without it, in per cent, and their mean colour.</summary>
readonly record struct Sight(float Share, Vector3 Color)
{
    const int Noise = 48;                       // a smaller difference, of red, green and blue together, does not count
    const float Shares = 0.5f, Colors = 40;     // tolerance: of the share, and in red, green and blue
    const int Darkest = 6;                      // of red, green and blue together

    /// <param name="with">A picture as PNG.</param>
    /// <param name="without">The same picture without it; null: black.</param>
    public static Sight Difference(byte[] with, byte[]? without)
    {
        SKColor[] seen = Pixels(with), rest = without == null ? new SKColor[seen.Length] : Pixels(without);
        Vector3 sum = default;
        int count = 0;
        foreach (var (a, b) in seen.Zip(rest))
            if (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > Noise)
                (sum, count) = (sum + new Vector3(a.Red, a.Green, a.Blue), count + 1);
        return new(100f * count / seen.Length, sum / Math.Max(count, 1));
    }

    /// <summary>How much of a picture is black, in per cent.</summary>
    public static float Black(byte[] picture) => Pixels(picture) is var all ? 100f * all.Count(pixel => pixel.Red + pixel.Green + pixel.Blue < Darkest) / all.Length : 0;

    public static Vector3 ColorOf(string text) =>
        text.Length == 6 && int.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int color)
            ? new(color >> 16, color >> 8 & 255, color & 255)
            : throw new Failure($"\"{text}\" is no colour (write c8a030)");

    public bool IsLike(Sight wanted) =>
        MathF.Abs(Share - wanted.Share) <= wanted.Share * Shares && Vector3.Abs(Color - wanted.Color) is var off && MathF.Max(off.X, MathF.Max(off.Y, off.Z)) <= Colors;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Share:0.0} {(int)Color.X:x2}{(int)Color.Y:x2}{(int)Color.Z:x2}");

    static SKColor[] Pixels(byte[] png)
    {
        using SKBitmap picture = SKBitmap.Decode(png);
        return picture.Pixels;
    }
}
