using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What a rival's robot remembers of the fight. What it is about to do is its <see cref="Plan"/>.</summary>
sealed class Memory(AnimationController self)
{
    /// <summary>The last thing that happened to it, until it has answered that.</summary>
    public Event Last;

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    public bool HasBrokenOff;

    public readonly Mercy Mercy = new();

    /// <summary>Its own robot enters a state.</summary>
    public void Notice(eCharacterState state)
    {
        Last = EventOf(state);
        Mercy.CountTaken(state);
    }

    /// <summary>The player's robot enters a state.</summary>
    public void NoticePlayer(eCharacterState state)
    {
        if (self.state.IsBlow() && state == UpperBlockReaction)
            Last = Event.ComboGuarded;
        else if (self.state.IsBlow() && state.IsHitReaction())
            Last = Event.ComboLanded;
        Mercy.CountLanded(state);
    }

    Event EventOf(eCharacterState state) => state switch
    {
        UpperBlock => Last == Event.GuardStruck ? Last : Event.GuardUp,     // it returns to this state after each blow on the guard
        UpperBlockReaction => Event.GuardStruck,
        CounterBlock => self.HasGuarded ? Event.ShieldStruck : Event.ShieldUp,
        Stance when self.prevState == DashForward && self.Rival.state.IsBlow() => Event.Exposed,
        Stance when self.prevState is UpperBlock or UpperBlockReaction => Event.Nothing,
        Stance => Last,
        _ when state.IsHitReaction() => Event.Struck,
        _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
        _ => Event.Nothing,
    };
}
