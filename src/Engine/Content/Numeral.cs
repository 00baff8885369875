using System.Globalization;

namespace Clankdown.Engine;

/// <summary>Numbers as content writes them: "1.85". A comma is a mistake: .NET would pass over it and read 185.</summary>
public static class Numeral
{
    public static bool TryRead(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    /// <summary>A <see cref="FormatException"/> says what to write instead.</summary>
    public static float Read(string text)
    {
        if (TryRead(text, out float number))
            return number;
        string point = text.Replace(',', '.');
        throw new FormatException(TryRead(point, out _) ? $"\"{text}\" is not a number (write {point})" : $"\"{text}\" is not a number");
    }
}
