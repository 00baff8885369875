namespace Clankdown.Rules;

/// <summary>What a fight tells the tasks, together with its record. Skills hear of a <see cref="FightEvent"/> instead.</summary>
/// <param name="Player">What the player's robot in the ring is doing; at a knock-out, what it did last.</param>
/// <param name="Rival">The same of its rival.</param>
/// <param name="Share">How much of a quick-time event has succeeded.</param>
public readonly record struct RingEvent(RingMoment At, eCharacterState Player = eCharacterState.None, eCharacterState Rival = eCharacterState.None, float Share = 1);

public enum RingMoment
{
    /// <summary>Both teams are ready.</summary>
    Start,

    /// <summary>A blow or a special has landed, perhaps on a guard.</summary>
    Blow,
    KnockOut,

    /// <summary>A robot of the player leaves the ring for another one, and not because it was knocked out.</summary>
    Tag,

    /// <summary>The quick-time event of a special has ended.</summary>
    QuickTime,

    /// <summary>The record says how.</summary>
    End,
}
