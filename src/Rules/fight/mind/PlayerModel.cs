namespace Clankdown.Rules;

/// <summary>What a team learns of the player: in which order light and heavy combos follow one another, and whether the hands ever rest.</summary>
public sealed class PlayerModel
{
    const float BreathSeconds = 1.2f;
    const float StillForeseen = 0.75f;  // of what was foreseen, behind the shield that it has cost

    readonly Dictionary<(eCharacterState, eCharacterState), eCharacterState> _next = [];

    (eCharacterState Older, eCharacterState Last) _before;
    int _foreseen;
    int _presses;
    float _calm;            // seconds since the last press in which the player could have struck
    bool _hasBreathed;

    /// <summary>What was known before the last combo began.</summary>
    (int Breathless, bool HasBreathed, int Foreseen, (eCharacterState, eCharacterState) Before, eCharacterState Next) _earlier;

    /// <summary>Combos that the player has begun without a breath, one after the other.</summary>
    public int Breathless { get; private set; }

    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    /// <param name="isResting">Whether nothing but the hands keeps the player from striking: no blow, no event, no guard of its own.</param>
    public void Watch(int presses, bool isResting)
    {
        _calm = presses != _presses ? 0 : isResting ? _calm + Clock.Game.Step : _calm;
        _hasBreathed |= _calm >= BreathSeconds;
        _presses = presses;
    }

    public void Begin(eCharacterState first)
    {
        _earlier = (Breathless, _hasBreathed, _foreseen, _before, _next.GetValueOrDefault(_before));
        Breathless = _hasBreathed ? 0 : Breathless + 1;
        _hasBreathed = false;
        _foreseen = _next.GetValueOrDefault(_before) == first ? _foreseen + 1 : _foreseen / 2;
        _next[_before] = first;
        _before = (_before.Last, first);
    }

    /// <summary>The last combo has never begun: its first blow was taken back.</summary>
    public void Forget()
    {
        (Breathless, _hasBreathed, _foreseen, _before, eCharacterState next) = _earlier;
        _next[_before] = next;
    }

    /// <summary>True if so many combos began as foreseen, nearly in a row: each surprise halves them. Who goes on in the same way is known again sooner.</summary>
    public bool UseForesight(float combos)
    {
        if (_foreseen < combos)
            return false;

        _foreseen = (int)(_foreseen * StillForeseen);
        return true;
    }
}
