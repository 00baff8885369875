using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Clankdown.Playtest;

/// <summary>How much of a picture something fills: the share of pixels that look different without it, in per cent, and their mean colour.</summary>
readonly record struct Sight(float Share, Vector3 Color)
{
    const int Noise = 48;                       // a smaller difference does not count: the sum of red, green and blue
    const float Shares = 0.5f, Colors = 40;     // tolerances: relative for the share, and absolute in red, green and blue
    const int Darkest = 6;                      // a pixel with a smaller sum of red, green and blue is black

    /// <param name="with">A picture as PNG.</param>
    /// <param name="without">The same picture without the thing; null: a black one.</param>
    public static Sight Difference(byte[] with, byte[]? without)
    {
        SKColor[] seen = Pixels(with), rest = without == null ? new SKColor[seen.Length] : Pixels(without);
        Vector3 sum = default;
        int count = 0;
        foreach (var (a, b) in seen.Zip(rest))
            if (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > Noise)
            {
                sum += new Vector3(a.Red, a.Green, a.Blue);
                count++;
            }
        return new(100f * count / seen.Length, sum / Math.Max(count, 1));
    }

    /// <summary>How much of a picture is black, in per cent.</summary>
    public static float Black(byte[] picture) => 100 * Pixels(picture).Average(pixel => pixel.Red + pixel.Green + pixel.Blue < Darkest ? 1f : 0);

    public static Vector3 ColorOf(string text) =>
        text.Length == 6 && int.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int color)
            ? new(color >> 16, color >> 8 & 255, color & 255)
            : throw new Failure($"\"{text}\" is not a colour (write c8a030)");

    /// <param name="color">Null: any.</param>
    public bool IsLike(float share, Vector3? color) =>
        MathF.Abs(Share - share) <= share * Shares && (color == null || Vector3.LessThanOrEqualAll(Vector3.Abs(Color - color.Value), new(Colors)));

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Share:0.0} {(int)Color.X:x2}{(int)Color.Y:x2}{(int)Color.Z:x2}");

    static SKColor[] Pixels(byte[] png)
    {
        using SKBitmap picture = SKBitmap.Decode(png);
        return picture.Pixels;
    }
}
