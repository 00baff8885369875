namespace Clankdown.Rules;

/// <summary>The factor for a fight's experience, from this robot level on.</summary>
public sealed class LevelBasedXp
{
    public int levelUpTo;
    public float xpMulFac;

    public LevelBasedXp() { }

    /// <summary>Reads two fields; if there are fewer, both stay 0.</summary>
    public LevelBasedXp(TableRow row)
    {
        if (row.Count > 1 && row.Int(0, "level", out int level) & row.Float(1, "experience factor", out float factor))
            (levelUpTo, xpMulFac) = (level, factor);
    }

    public override string ToString() => FormattableString.Invariant($"levelUpTo {levelUpTo} xpMulFac {xpMulFac} ");
}
