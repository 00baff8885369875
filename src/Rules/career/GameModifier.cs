namespace Clankdown.Rules;

/// <summary>A special rule of a fight (a modifier) and its value.</summary>
public sealed class GameModifier
{
    public eGameModifiers gameModifier = eGameModifiers.NONE;
    public float param;

    /// <summary>A rule that cannot be read changes nothing.</summary>
    internal static GameModifier Read(Row row, string name, string value)
    {
        bool isGood = row.Enum(name, out eGameModifiers rule) & row.Float(value, out float number)
            && (number >= 0 || row.Wrong(value, row[value], "is below 0"));
        return isGood ? new() { gameModifier = rule, param = number } : new();
    }

    public override string ToString() => FormattableString.Invariant($"gameModifier {gameModifier} param {param} ");
}
