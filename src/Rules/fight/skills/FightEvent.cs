namespace Clankdown.Rules;

/// <summary>What a fight tells its skills.</summary>
/// <param name="Robot">Who did it. A blow or a special is reported when it has landed.</param>
/// <param name="State">What it did.</param>
public readonly record struct FightEvent(FightMoment At, AnimationController? Robot = null, eCharacterState State = eCharacterState.None)
{
    /// <summary>A robot meets its rival with a blow or a special. If the rival guards, the guard is the deed.</summary>
    internal static FightEvent Of(AnimationController attacker, eCharacterState move, eCharacterState reaction) =>
        reaction.IsGuardedHit() ? new(FightMoment.Deed, attacker.Rival, reaction) : new(FightMoment.Deed, attacker, move);
}

public enum FightMoment
{
    /// <summary>Both teams are ready.</summary>
    Start,

    /// <summary>A step of the fight. Only the skills of the two robots in the ring are told.</summary>
    Step,

    /// <summary>A robot has landed a blow or a special, guarded one, or left the ring.</summary>
    Deed,

    /// <summary>The quick-time event of a robot's special has ended.</summary>
    QuickTimeEnd,

    /// <summary>A robot without health is about to get up. A skill may still save it.</summary>
    Beaten,
}
