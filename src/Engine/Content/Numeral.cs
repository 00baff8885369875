using System.Globalization;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Numbers as content writes them: "1.85". A comma is a mistake: .NET would skip it and read 185.</summary>
public static class Numeral
{
    public static bool TryRead(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    /// <summary>Throws a <see cref="FormatException"/> that says what to write instead.</summary>
    public static float Read(string text) => TryRead(text, out float number) ? number : throw new FormatException(Mistake(text));

    /// <summary>The value of a field; an error names the field first.</summary>
    /// <param name="most">The largest sensible distance from 0.</param>
    public static float Read(string field, string text, float most = float.MaxValue)
    {
        if (!TryRead(text, out float number))
            throw new FormatException($"{field}: {Mistake(text)}");

        return MathF.Abs(number) <= most ? number : throw new FormatException($"{field}: \"{text}\" is not between -{most} and {most}");
    }

    /// <summary>A count or a size, with an upper limit: a typo must not ask for more than the machine has.</summary>
    public static int Count(string field, string text, int most = 1000)
    {
        float number = Read(field, text);
        return number >= 0 && number <= most ? (int)number : throw new FormatException($"{field}: \"{text}\" is not between 0 and {most}");
    }

    /// <summary>The error message for a text that is not a number.</summary>
    public static string Mistake(string text) => $"\"{text}\" {Mistake<float>(text, "a number")}";

    /// <summary>Why a text is not a number of this kind, and what to write instead if only the comma is wrong.</summary>
    internal static string Mistake<T>(string text, string kind) where T : struct, INumberBase<T>
    {
        string point = text.Replace(',', '.');
        return point != text && T.TryParse(point, CultureInfo.InvariantCulture, out _) ? $"is not {kind} (write {point})" : $"is not {kind}";
    }
}
