namespace Clankdown.Rules;

/// <summary>What a state does beside what its frame data say.</summary>
/// <param name="Begins">Its clip is about to begin.</param>
/// <param name="Breaks">Another state takes its place, be it over or not.</param>
/// <param name="Ends">Its clip is over.</param>
/// <param name="Next">What then follows; None stays.</param>
sealed record StateRule(Action<AnimationController>? Begins = null, Action<AnimationController>? Breaks = null,
    Action<AnimationController>? Ends = null, Func<AnimationController, eCharacterState>? Next = null);

/// <summary>A row for a state, or for several that are alike.</summary>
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
