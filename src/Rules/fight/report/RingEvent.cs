using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// Something that has happened in the ring. The fight tells it once, and everybody hears the same: skills, tasks and the rival's mind at once.
/// Challenges, achievements and advice find it in the fight's record afterwards (<see cref="FightAnalysisData.Events"/>).
/// </summary>
/// <param name="By">Who has done it.</param>
/// <param name="On">The other robot in the ring.</param>
/// <param name="Move">What the first one did: its blow or special, for example.</param>
/// <param name="Reaction">What the other one does now.</param>
/// <param name="ByHealth">The share of its health that the first one has left.</param>
/// <param name="OnHealth">The same of the other one.</param>
/// <param name="Share">How much of a quick-time event has succeeded.</param>
public readonly record struct RingEvent(RingMoment At, RobotFightAnalysis By, RobotFightAnalysis On, eCharacterState Move = None, eCharacterState Reaction = None,
    float ByHealth = 1, float OnHealth = 1, float Share = 1)
{
    // only of blows
    public BlowOutcome Outcome { get; init; }
    public float Damage { get; init; }

    /// <summary>What the other robot was doing; None if it was out of reach.</summary>
    public eCharacterState Met { get; init; }

    public bool WasInReach => Met != None;
    public bool HasMetGuard => Met is UpperBlock or UpperBlockReaction or CounterBlock;

    /// <summary>Whether the player's robot has done it.</summary>
    public bool IsPlayers => By.IsPlayers;

    public RobotFightAnalysis Player => IsPlayers ? By : On;
    public RobotFightAnalysis Rival => IsPlayers ? On : By;
}

/// <summary>What has happened: one robot has done something, mostly to the other one.</summary>
public enum RingMoment
{
    /// <summary>Both teams are ready.</summary>
    Start,

    /// <summary>A step of the fight has begun. Only skills hear of it.</summary>
    Step,

    /// <summary>It has raised its guard, whether that has met a blow or not.</summary>
    Guarded,

    /// <summary>Its blow or special has landed, perhaps on a guard. A special hurts later.</summary>
    Landed,

    /// <summary>Its blow has not stopped the other one.</summary>
    Missed,

    /// <summary>A quick-time event begins in its clip. <see cref="QTEventManager"/> says what the player has to press.</summary>
    Asked,

    /// <summary>The event in its combo has ended. The player has swiped along the arrow, or not.</summary>
    Swiped,

    /// <summary>The event in its special has ended, which hurts now.</summary>
    QuickTime,

    /// <summary>It uses its buff.</summary>
    Buffed,

    /// <summary>It leaves the ring for another one of its team, and not because it was knocked out.</summary>
    Tagged,

    /// <summary>The other one lies on the floor without health. A skill may still save it.</summary>
    Felled,

    /// <summary>The other one is out for good, by the move that has felled it.</summary>
    KnockedOut,

    /// <summary>The fight is over. The record says how.</summary>
    End,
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
