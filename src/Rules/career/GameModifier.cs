namespace Clankdown.Rules;

/// <summary>A special rule of a fight (a modifier) and its value.</summary>
public sealed class GameModifier
{
    public eGameModifiers gameModifier = eGameModifiers.NONE;
    public float param;

    /// <summary>A rule that cannot be read changes nothing.</summary>
    internal static GameModifier Read(Row row, string name, string value)
    {
        bool isGood = row.Enum(name, out eGameModifiers rule) & CheckValue(row, value);
        return isGood ? new() { gameModifier = rule, param = ValueOf(row[value])!.Value } : new();
    }

    public static bool CheckValue(Row row, string field) =>
        ValueOf(row[field]) != null || row.Wrong(field, row[field], "is neither a number from 0 on nor a works (write 1.5 or Tier5)");

    /// <summary>The number of a rule, from 0 on. That of a works can be written as its name: Tier5 is 4. Null if the text is neither.</summary>
    public static float? ValueOf(string text)
    {
        if (Strings.FindMember<eTiers>(text) is { } works)
            return (int)works;

        return Numeral.TryRead(text, out float number) && number >= 0 ? number : null;
    }

    public override string ToString() => FormattableString.Invariant($"gameModifier {gameModifier} param {param} ");
}
