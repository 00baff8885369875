using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>All that a rival's robot remembers. <see cref="NewAIController.Decide"/> tells what it does about that.</summary>
sealed class Memory(AnimationController self)
{
    /// <summary>So much longer than it looks does a rest last (coyote time): who strikes a moment late still finds the robot open.</summary>
    public const float Unseen = 0.2f;

    /// <summary>The last thing that happened to it, until it has answered that.</summary>
    public Event Last { get; private set; }

    /// <summary>Seconds for which it still rests: it does nothing, so that every light blow lands. A hit does not end that at once: also slow hands have time for a whole combo.</summary>
    public float Rest;

    /// <summary>Seconds for which it still waits, guards, holds its shield or gathers itself. Each new state ends that.</summary>
    public float Busy;

    /// <summary>The rest of the combo that it has drawn.</summary>
    public List<eCharacterState> Combo = new(capacity: 4);

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    public bool HasBrokenOff;

    /// <summary>Blows that its guard has met since it last rested or raised a shield.</summary>
    public int Caught;

    public readonly Mercy Mercy = new();

    /// <summary>Its own robot enters a state.</summary>
    public void Notice(eCharacterState state)
    {
        if (state.IsReaction() || state.IsTagging() || state == DashForward)
            Combo.Clear();      // who comes in, or nearer, covers up first
        Busy = 0;
        if (state.IsHitReaction() && !state.IsDown())
            Rest = Math.Min(Rest, Unseen);
        else if (state != Stance)
            Rest = 0;
        if (state == UpperBlockReaction)
            Caught++;
        else if (state == CounterBlock)
            Caught = 0;
        Last = state switch
        {
            UpperBlock => Last == Event.GuardStruck ? Last : Event.GuardUp,
            UpperBlockReaction => Event.GuardStruck,
            CounterBlock => self.HasGuarded ? Event.ShieldStruck : Event.ShieldUp,
            Stance when self.prevState == DashForward && self.Rival.state.IsBlow() => Event.Exposed,
            Stance when Last is Event.GuardUp or Event.GuardStruck => Event.ComboOver,
            Stance => Last,
            DashForward => Last is Event.ComboOver or Event.ComboGuarded ? Last : Event.Nothing,        // it still has to rest
            _ when state.IsBlow() => Event.ComboOver,       // until it lands
            _ when state.IsHitReaction() => Event.Struck,
            _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
            _ => Event.Nothing,
        };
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

    /// <summary>Forgets its plans, and all that has happened but this.</summary>
    public void Forget(Event but)
    {
        Last = but;
        Rest = Busy = 0;
        Combo.Clear();
    }
}
