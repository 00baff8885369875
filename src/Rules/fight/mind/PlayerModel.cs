namespace Clankdown.Rules;

/// <summary>What a team learns of the player: whether the robot has recovered from a blow, and whether the hands ever pause.</summary>
public sealed class PlayerModel
{
    const float PauseSeconds = 1;
    const float TimeToGuard = 0.2f;

    float _recovered;       // seconds for which the player has been able to guard
    int _presses;
    float _idle;            // seconds since the last press in which the player could have struck

    /// <summary>Whether the player's robot has recovered from a blow, a fall or a tag, and has had time to guard. Neither a combo nor a special begins before.</summary>
    public bool HasRecovered => _recovered > TimeToGuard;

    /// <summary>Combos that the player has begun since the last pause.</summary>
    public int Unpaused { get; private set; }

    public void Watch(AnimationController player)
    {
        bool canGuard = !player.state.IsHitReaction() && !player.state.IsDown() && !player.state.IsTagging();
        _recovered = canGuard ? _recovered + Clock.Game.Step : 0;
        if (!player.Fight.IsRunning)
            return;

        int presses = player.Fight.Input.Presses;       // not only blows: else button mashers win most fights
        bool isGuarding = player.state is eCharacterState.UpperBlock or eCharacterState.UpperBlockReaction;
        if (presses != _presses)
            _idle = 0;
        else if (canGuard && !isGuarding && !player.Fight.QuickTime.IsActive)
            _idle += Clock.Game.Step;
        _presses = presses;
        if (_idle >= PauseSeconds)
            Unpaused = 0;
    }

    public void BeginCombo() => Unpaused++;
}
