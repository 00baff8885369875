using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What has become of a blow or a special. <see cref="TagTeamController.Tell(Attack)"/> tells it to all who want to know.</summary>
/// <param name="Met">What the rival was doing; None if it was out of reach.</param>
/// <param name="Reaction">What the rival does now; None if it goes on undisturbed.</param>
/// <param name="Damage">None yet for a special, which hurts later.</param>
public readonly record struct Attack(AnimationController By, eCharacterState Move, BlowOutcome Outcome,
    eCharacterState Met = None, eCharacterState Reaction = None, float Damage = 0)
{
    public AnimationController On => By.Rival;

    public bool HasMetGuard => Met is UpperBlock or UpperBlockReaction or CounterBlock;
}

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
