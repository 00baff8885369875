namespace Clankdown.Rules;

/// <summary>What a team learns of the player: in which order light and heavy combos follow one another, and whether the hands ever rest.</summary>
public sealed class PlayerModel
{
    const float BreathSeconds = 1.2f;
    const float SameBeat = 0.1f;        // two pauses that differ by less than this share
    const int BeatsUntilKnown = 2;

    readonly Dictionary<(eCharacterState, eCharacterState), eCharacterState> _next = [];

    (eCharacterState Older, eCharacterState Last) _before;
    int _foreseen;
    int _presses;
    float _calm;            // seconds since the last press in which the player could have struck
    float _pause, _beat;    // all seconds since the last press, and before that
    int _beats;             // pauses of the same length, nearly in a row
    bool _hasBreathed;

    /// <summary>Combos that the player has begun without a breath, one after the other.</summary>
    public int Breathless { get; private set; }

    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    /// <param name="canStrike">Whether the player's robot could act in this step.</param>
    public void Watch(int presses, bool canStrike)
    {
        _pause += Clock.Game.Step;
        _calm += canStrike ? Clock.Game.Step : 0;
        _hasBreathed |= _calm >= BreathSeconds;
        if (presses == _presses)
            return;

        if (_pause >= BreathSeconds)
            (_beats, _beat) = (Math.Abs(_pause - _beat) < SameBeat * _beat ? _beats + 1 : _beats / 2, _pause);
        (_presses, _pause, _calm) = (presses, 0, 0);
    }

    public void Begin(eCharacterState first)
    {
        Breathless = _hasBreathed && _beats < BeatsUntilKnown ? 0 : Breathless + 1;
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
