namespace Clankdown.Rules;

/// <summary>A special rule of a fight (a modifier) and its value.</summary>
public sealed class GameModifier
{
    public eGameModifiers gameModifier = eGameModifiers.NONE;
    public float param;

    public GameModifier() { }

    /// <summary>Reads two fields; one that cannot be read is ignored.</summary>
    public GameModifier(TableRow row)
    {
        if (row.Count > 1 && row.Enum(0, "modifier", out eGameModifiers modifier) & row.Float(1, "parameter", out float value))
            (gameModifier, param) = (modifier, value);
    }

    public override string ToString() => FormattableString.Invariant($"gameModifier {gameModifier} param {param} ");
}
