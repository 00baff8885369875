using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What a rival's robot remembers of the fight. What it is about to do is its <see cref="Plan"/>.</summary>
sealed class Memory(AnimationController self)
{
    /// <summary>The last thing that happened to it and is not answered yet.</summary>
    public Event Last { get; private set; }

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    public bool HasBrokenOff;

    public readonly Mercy Mercy = new();

    /// <summary>What it has to answer now; it only answers once.</summary>
    public Event Take()
    {
        Event last = Last;
        Last = Event.Nothing;
        return last;
    }

    /// <summary>Before the bell, and while a robot enters the ring.</summary>
    public void NoticeBreak() => Last = Event.Exposed;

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
        UpperBlockReaction => Event.GuardStruck,
        CounterBlock when self.HasGuarded => Event.ShieldStruck,
        Stance when self.prevState == DashForward && self.Rival.state.IsBlow() => Event.Exposed,
        Stance when Last == Event.GuardStruck => Event.Nothing,
        Stance or UpperBlock => Last,       // it returns to its guard after each blow on it
        _ when state.IsHitReaction() => Event.Struck,
        _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
        _ => Event.Nothing,
    };
}
