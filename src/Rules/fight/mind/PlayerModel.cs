namespace Clankdown.Rules;

/// <summary>What a team learns of the player: whether the hands ever pause.</summary>
public sealed class PlayerModel
{
    const float PauseSeconds = 1;

    int _presses;
    float _idle;            // seconds since the last press in which the player could have struck

    /// <summary>Combos that the player has begun since the last pause.</summary>
    public int Unpaused { get; private set; }

    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    /// <param name="couldStrike">Whether nothing but the hands keeps the player from striking.</param>
    public void Watch(int presses, bool couldStrike)
    {
        if (presses != _presses)
            _idle = 0;
        else if (couldStrike)
            _idle += Clock.Game.Step;
        _presses = presses;
        if (_idle >= PauseSeconds)
            Unpaused = 0;
    }

    public void BeginCombo() => Unpaused++;
}
