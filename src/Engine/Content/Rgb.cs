using System.Globalization;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A colour as content writes it: "FF9F1C", with or without a "#".</summary>
public readonly record struct Rgb(byte R, byte G, byte B)
{
    /// <summary>As screens show it: red, green, blue and opacity as parts of 1.</summary>
    public Vector4 Color => new(R / 255f, G / 255f, B / 255f, 1);

    /// <summary>As light: linear, so that colours can be added and multiplied.</summary>
    public Vector3 Light => new(MathF.Pow(R / 255f, 2.2f), MathF.Pow(G / 255f, 2.2f), MathF.Pow(B / 255f, 2.2f));

    public static bool TryRead(ReadOnlySpan<char> text, out Rgb colour)
    {
        if (text is ['#', ..])
            text = text[1..];
        bool isColour = int.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out int rgb) && text.Length == 6;
        colour = new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
        return isColour;
    }

    /// <summary>A <see cref="FormatException"/> says what to write instead.</summary>
    public static Rgb Read(ReadOnlySpan<char> text) => TryRead(text, out Rgb colour) ? colour : throw new FormatException($"\"{text}\" is no colour (write FF9F1C)");
}
