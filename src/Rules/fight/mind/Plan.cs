using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What a rival's robot is about to do: the rest of its combo, a rest, or nothing for a while.</summary>
sealed class Plan
{
    /// <summary>How much longer a rest lasts than the floor is green (coyote time): a blow that begins a moment too late still lands.</summary>
    public const float GraceSeconds = 0.2f;

    /// <summary>The blows of its combo that are still to come.</summary>
    public List<eCharacterState> Combo = new(capacity: 4);

    /// <summary>What it does when nothing has to be answered.</summary>
    public Turn Next;

    /// <summary>How much longer it rests: it does nothing, so that every light blow lands.</summary>
    public float RestSeconds;

    /// <summary>How much longer it waits, guards, holds its shield or draws back. Each new state ends that.</summary>
    public float BusySeconds;

    public void Drop()
    {
        Combo.Clear();
        Next = Turn.Wait;
        RestSeconds = BusySeconds = 0;
    }

    /// <summary>Its robot enters a state, which may end what was planned.</summary>
    public void Adapt(eCharacterState state, eCharacterState before)
    {
        BusySeconds = 0;
        if (state.IsReaction() || state.IsTagging() || state == DashForward)
            Combo.Clear();

        Next = state switch
        {
            Stance when before is UpperBlock or UpperBlockReaction => Turn.Rest,
            Stance or DashForward => Next,
            CounterBlock => Turn.Attack,        // the player had time to strike
            _ => state.IsBlow() ? Turn.Rest : Turn.Wait,
        };

        if (state.IsHitReaction() && !state.IsDown())
            RestSeconds = Math.Min(RestSeconds, GraceSeconds);      // there is still time for the next blow of a combo
        else if (state != Stance)
            RestSeconds = 0;
    }
}
