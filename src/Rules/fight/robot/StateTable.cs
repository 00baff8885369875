namespace Clankdown.Rules;

/// <summary>The hooks of the state machine: what a state does besides its frame data.</summary>
/// <param name="OnEnter">Called before its clip begins.</param>
/// <param name="OnExit">Called whenever another state replaces it.</param>
/// <param name="OnClipEnd">Called when its clip is over, unless the state then goes on, as a held guard does.</param>
/// <param name="Next">The state that follows the clip, if not the one in the frame data; None stays.</param>
sealed record StateRule(Action<AnimationController>? OnEnter = null, Action<AnimationController>? OnExit = null,
    Action<AnimationController>? OnClipEnd = null, Func<AnimationController, eCharacterState>? Next = null);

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
