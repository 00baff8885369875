namespace Clankdown.Rules;

/// <summary>What the rivals know of the player: whether there is ever a pause between two combos.</summary>
public sealed class PlayerModel
{
    const float PauseSeconds = 0.25f;

    float _secondsWithoutPress;
    int _presses;

    /// <summary>How many combos the player has begun since the last pause.</summary>
    public int CombosWithoutPause { get; private set; }

    public void Watch(AnimationController player)
    {
        if (!player.Fight.IsRunning)
            return;

        int presses = player.Fight.Input.Presses;       // not only blows: else button mashers win most fights
        if (presses != _presses)
            _secondsWithoutPress = 0;
        else if (player.bIsReadyToAct && !player.IsGuarding && !player.Fight.QuickTime.IsActive)
            _secondsWithoutPress += Clock.Game.Step;
        _presses = presses;
        if (_secondsWithoutPress >= PauseSeconds)
            CombosWithoutPause = 0;
    }

    public void Hear(RingEvent news)
    {
        bool isBlow = news.At is RingMoment.Landed or RingMoment.Missed;
        if (isBlow && news.IsPlayers && news.Move is eCharacterState.LP1 or eCharacterState.HP1)
            CombosWithoutPause++;
    }
}
