namespace Clankdown.Rules;

/// <summary>What a team learns of the player: whether the hands ever pause, and whether combos always begin alike.</summary>
public sealed class PlayerModel
{
    const float PauseSeconds = 1;

    (eCharacterState Older, eCharacterState Last) _begun;
    int _foreseen;
    int _presses;
    float _idle;            // seconds since the last press in which the player could have struck
    bool _hasPaused;

    /// <summary>Combos that the player has begun one after the other, without a pause.</summary>
    public int Unpaused { get; private set; }

    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    /// <param name="couldStrike">Whether nothing but the hands keeps the player from striking.</param>
    public void Watch(int presses, bool couldStrike)
    {
        if (presses != _presses)
            _idle = 0;
        else if (couldStrike)
            _idle += Clock.Game.Step;
        _hasPaused |= _idle >= PauseSeconds;
        _presses = presses;
    }

    /// <summary>A combo begins with this blow. The last but one foretells it, whether the player always begins alike or takes turns.</summary>
    public void Begin(eCharacterState first)
    {
        Unpaused = _hasPaused ? 0 : Unpaused + 1;
        _hasPaused = false;
        _foreseen = first == _begun.Older ? _foreseen + 1 : 0;
        _begun = (_begun.Last, first);
    }

    /// <summary>Whether so many combos in a row began as foreseen.</summary>
    public bool Foresees(float combos) => _foreseen >= combos;

    /// <summary>The player has met a shield for that.</summary>
    public void Forget() => _foreseen = 0;
}
