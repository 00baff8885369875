namespace Clankdown.Rules;

/// <summary>The result of a blow at the moment when it should land. Nobody can dodge: a rival guards, or strikes first.</summary>
public enum BlowOutcome
{
    Landed,

    /// <summary>A counter hit: it landed, and cancels the rival's own blow, which was on its way.</summary>
    Interrupts,

    /// <summary>The rival is too far away.</summary>
    FallsShort,

    /// <summary>The rival is coming or going, lies on the floor or stands beside the attacker.</summary>
    FindsNobody,

    Guarded,

    /// <summary>A parry: it met a guard that counterattacks.</summary>
    Countered,

    /// <summary>The rival is invulnerable (invincibility frames): it is dealing a special, or a rule of the fight lets only specials hurt.</summary>
    ShruggedOff,
}
