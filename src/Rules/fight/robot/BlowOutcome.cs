namespace Clankdown.Rules;

/// <summary>What becomes of a blow in the moment in which it should land.</summary>
public enum BlowOutcome
{
    Landed,

    /// <summary>It landed, and the rival's own blow, already on its way, does not come any more.</summary>
    Interrupts,

    /// <summary>The rival stands too far off.</summary>
    FallsShort,

    /// <summary>The rival is just coming or going, lies on the floor or stands beside it.</summary>
    FindsNobody,

    Guarded,

    /// <summary>Met by a guard that strikes back.</summary>
    Countered,

    /// <summary>The rival swings through it, or a rule of the fight lets only specials hurt.</summary>
    ShruggedOff,
}
