using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What a rival's robot remembers of the fight. <see cref="NewAIController.Decide"/> acts on it.</summary>
sealed class Memory(AnimationController self)
{
    /// <summary>How much longer a rest lasts than the floor is green (coyote time): a blow that begins a moment too late still lands.</summary>
    public const float GraceSeconds = 0.2f;

    /// <summary>The last thing that happened to it, until it has answered that.</summary>
    public Event Last { get; private set; }

    /// <summary>How much longer it rests: it does nothing, so that every light blow lands.</summary>
    public float RestSeconds;

    /// <summary>How much longer it waits, guards, holds its shield or draws back. Each new state ends that.</summary>
    public float BusySeconds;

    /// <summary>The blows of its combo that are still to come.</summary>
    public List<eCharacterState> Combo = new(capacity: 4);

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    public bool HasBrokenOff;

    /// <summary>Blows that its guard has caught since it last rested or raised a shield.</summary>
    public int BlowsOnGuard;

    public readonly Mercy Mercy = new();

    /// <summary>Its own robot enters a state.</summary>
    public void Notice(eCharacterState state)
    {
        if (state.IsReaction() || state.IsTagging() || state == DashForward)
            Combo.Clear();
        BusySeconds = 0;
        if (state.IsHitReaction() && !state.IsDown())
            RestSeconds = Math.Min(RestSeconds, GraceSeconds);      // there is still time for the next blow of a combo
        else if (state != Stance)
            RestSeconds = 0;
        if (state == UpperBlockReaction)
            BlowsOnGuard++;
        else if (state == CounterBlock)
            BlowsOnGuard = 0;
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

    /// <summary>What its own new state means for it.</summary>
    Event EventOf(eCharacterState state) => state switch
    {
        UpperBlock => Last == Event.GuardStruck ? Last : Event.GuardUp,
        UpperBlockReaction => Event.GuardStruck,
        CounterBlock => self.HasGuarded ? Event.ShieldStruck : Event.ShieldUp,
        Stance when self.prevState == DashForward && self.Rival.state.IsBlow() => Event.Exposed,
        Stance when Last is Event.GuardUp or Event.GuardStruck => Event.ComboOver,
        Stance => Last,
        DashForward => Last is Event.ComboOver or Event.ComboGuarded ? Last : Event.Nothing,        // a rest that is due comes after the dash
        _ when state.IsBlow() => Event.ComboOver,       // NoticePlayer changes it if the blow meets the player
        _ when state.IsHitReaction() => Event.Struck,
        _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
        _ => Event.Nothing,
    };

    /// <summary>Ends its combo, its rest and whatever it is doing, as if this had just happened.</summary>
    public void Reset(Event last)
    {
        Last = last;
        RestSeconds = BusySeconds = 0;
        Combo.Clear();
    }
}
