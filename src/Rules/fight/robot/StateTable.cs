namespace Clankdown.Rules;

/// <summary>The hooks of the state machine: what a state does besides its frame data.</summary>
/// <param name="Begins">Called before its clip begins.</param>
/// <param name="Breaks">Called when another state replaces it, whether it is over or not.</param>
/// <param name="Ends">Called when its clip is over. A state that lasts until something ends it, such as the stance or a held guard, has no end of its own.</param>
/// <param name="Next">The state that follows then; None stays.</param>
sealed record StateRule(Action<AnimationController>? Begins = null, Action<AnimationController>? Breaks = null,
    Action<AnimationController>? Ends = null, Func<AnimationController, eCharacterState>? Next = null);

/// <summary>A row for a state, or for several similar ones.</summary>
sealed class StateTable
{
    readonly StateRule?[] _rules = new StateRule?[(int)eCharacterState.Last];

    public StateRule this[params ReadOnlySpan<eCharacterState> states]
    {
        set
        {
            foreach (eCharacterState state in states)
                _rules[(int)state] = value;
        }
    }

    public StateRule? Of(eCharacterState state) => _rules[(int)state];
}
