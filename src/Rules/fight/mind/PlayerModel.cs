namespace Clankdown.Rules;

/// <summary>What a team learns of the player: in which order light and heavy combos follow one another.</summary>
public sealed class PlayerModel
{
    readonly Dictionary<(eCharacterState, eCharacterState), eCharacterState> _next = [];

    (eCharacterState Older, eCharacterState Last) _before;

    /// <summary>Combos that began as foreseen, nearly in a row: each surprise halves them.</summary>
    public int Foreseen { get; private set; }

    public void Begin(eCharacterState first)
    {
        Foreseen = _next.GetValueOrDefault(_before) == first ? Foreseen + 1 : Foreseen / 2;
        _next[_before] = first;
        _before = (_before.Last, first);
    }
}
