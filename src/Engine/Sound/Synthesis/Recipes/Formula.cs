namespace Clankdown.Engine.Synthesis;

/// <summary>Simple formulas in recipes: `420`, `pitch`, `pitch*1.9+260`.</summary>
static class Formula
{
    const string Operators = "*/+-";

    /// <summary>Evaluated from left to right, without brackets and spaces.</summary>
    public static float Value(string where, string text, IReadOnlyDictionary<string, float>? names = null)
    {
        if (Numeral.TryRead(text, out float plain))
            return plain;

        float result = 0;
        char next = '+';
        for (int from = 0, i = 1; i <= text.Length; i++)
        {
            if (i < text.Length && !Operators.Contains(text[i]))
                continue;
            float part = Part(where, text[from..i], names);
            result = next switch
            {
                '*' => result * part,
                '/' => result / part,
                '-' => result - part,
                _ => result + part,
            };
            if (i < text.Length)
                next = text[i];
            from = i + 1;
        }
        return result;
    }

    /// <summary>The value of a word in a line.</summary>
    public static float Number(this TextLine line, int i, IReadOnlyDictionary<string, float>? names = null) => Value(line.Where, line[i], names);

    /// <summary>The two sides of key=value.</summary>
    public static (string Key, string Value) Setting(string where, string text)
    {
        int at = text.IndexOf('=');
        return at > 0 ? (text[..at], text[(at + 1)..]) : throw new ContentError(where, $"\"{text}\" should be key=value");
    }

    static float Part(string where, string text, IReadOnlyDictionary<string, float>? names)
    {
        if (Numeral.TryRead(text, out float number) || names?.TryGetValue(text, out number) == true)
            return number;

        throw new ContentError(where, $"\"{text}\" is neither a number nor one that the recipe names");
    }
}
