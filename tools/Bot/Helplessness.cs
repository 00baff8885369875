namespace Clankdown.Bot;

/// <summary>Measures for how long the player could do nothing, and how many blows landed meanwhile. Knock-outs do not count.</summary>
public sealed class Helplessness
{
    int _steps, _blows;
    eCharacterState _last;

    /// <summary>The longest time without control.</summary>
    public float Seconds { get; private set; }

    /// <summary>The most blows taken in a row without control.</summary>
    public int Blows { get; private set; }

    /// <summary>Called in each step of the fight.</summary>
    public void Watch()
    {
        if (Fights.Running is not { Players.Current: >= 0 } teams)
            return;

        AnimationController own = teams.Players.Fighter;
        bool isHit = own.state != _last && own.state.IsHitReaction();
        _last = own.state;
        bool isHelpless = own.state.IsHitReaction() || own.state.IsSpecialReaction() || own.state.IsDown();
        bool mayAct = own.bIsReadyToAct && teams.IsRunning;
        if (!own.IsAlive || !isHelpless || mayAct)
        {
            _steps = _blows = 0;
            return;
        }
        _steps++;
        if (isHit)
            _blows++;
        Seconds = MathF.Max(Seconds, _steps * (float)Clock.StepSeconds);
        Blows = Math.Max(Blows, _blows);
    }
}
