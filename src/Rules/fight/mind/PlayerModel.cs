namespace Clankdown.Rules;

/// <summary>What a team learns of the player: in which order light and heavy combos follow one another, and whether the hands ever rest.</summary>
public sealed class PlayerModel
{
    const float BreathSeconds = 1.2f;

    readonly Dictionary<(eCharacterState, eCharacterState), eCharacterState> _next = [];

    (eCharacterState Older, eCharacterState Last) _before;
    int _foreseen;
    int _presses;
    float _calm;            // seconds since the last press
    bool _hasBreathed;

    /// <summary>Combos that the player has begun without a breath, one after the other.</summary>
    public int Breathless { get; private set; }

    /// <summary>A step in which the player could have struck.</summary>
    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    public void Watch(int presses)
    {
        _calm = presses == _presses ? _calm + Clock.Game.Step : 0;
        _presses = presses;
        _hasBreathed |= _calm >= BreathSeconds;
    }

    public void Begin(eCharacterState first)
    {
        Breathless = _hasBreathed ? 0 : Breathless + 1;
        _hasBreathed = false;
        _foreseen = _next.GetValueOrDefault(_before) == first ? _foreseen + 1 : _foreseen / 2;
        _next[_before] = first;
        _before = (_before.Last, first);
    }

    /// <summary>True if so many combos began as foreseen, nearly in a row: each surprise halves them. Then they are forgiven, and it counts anew.</summary>
    public bool UseForesight(float combos)
    {
        if (_foreseen < combos)
            return false;

        _foreseen = 0;
        return true;
    }
}
