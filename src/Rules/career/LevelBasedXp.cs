namespace Clankdown.Game;

/// <summary>From this robot level on, a fight's experience counts so much.</summary>
public sealed class LevelBasedXp
{
    public int levelUpTo;
    public float xpMulFac;

    public LevelBasedXp() { }

    /// <summary>Two fields; with fewer both stay 0.</summary>
    public LevelBasedXp(TableRow row)
    {
        if (row.Count > 1 && row.Int(0, "level", out int level) & row.Float(1, "experience factor", out float factor))
            (levelUpTo, xpMulFac) = (level, factor);
    }

    public override string ToString() => FormattableString.Invariant($"levelUpTo {levelUpTo} xpMulFac {xpMulFac} ");
}
