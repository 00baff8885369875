namespace Clankdown.Bot;

/// <summary>Measures how long the player could do nothing, and how many blows came before the guard could be raised. A knock-out does not count.</summary>
public sealed class Helplessness
{
    int _steps, _blows;
    eCharacterState _last;

    /// <summary>The longest time without a free moment.</summary>
    public float Seconds { get; private set; }

    /// <summary>The most blows in a row without one.</summary>
    public int Blows { get; private set; }

    /// <summary>A step of the fight.</summary>
    public void Watch()
    {
        if (TagTeamController.Instance_TagteamController is not { currentPlayerIndex: >= 0 } teams)
            return;

        AnimationController own = teams.GetCurrentPlayer().m_acRobot;
        bool isHit = own.state != _last && own.state.IsHitReaction();
        _last = own.state;
        if (own.m_objHealthSystem.WillDie() || !own.state.IsHitReaction() && !own.state.IsSpecialReaction() && !own.state.IsDown() || own.bIsReadyToAct && GameStateMachine.State == GameState.Fight_With_AI)
        {
            _steps = _blows = 0;
            return;
        }
        _steps++;
        _blows += isHit ? 1 : 0;
        Seconds = MathF.Max(Seconds, _steps * (float)Clock.StepSeconds);
        Blows = Math.Max(Blows, _blows);
    }
}
