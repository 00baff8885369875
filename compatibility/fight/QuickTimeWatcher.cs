namespace Clankdown.Compatibility;

/// <summary>What a special's quick-time event changes: the damage dealt or the damage taken.</summary>
public enum eQTEType
{
    DAMAGE_QTE,
    DEFENCE_QTE,
}

/// <summary>Tells scripts when a quick-time event begins and ends. It looks at the fight in each step, so that the game does not have to tell it.</summary>
public sealed class QuickTimeWatcher : Component
{
    public Action<string>? Started, Stopped, FirstInput;

    /// <summary>Only the events of specials.</summary>
    public Action<eQTEType>? SpecialStarted;
    public Action<string>? SpecialStopped;

    string _key = "";       // of the running event
    bool _isOfSpecial, _hasInput;

    public static QuickTimeWatcher Instance => One<QuickTimeWatcher>(nameof(QuickTimeWatcher));

    protected override void OnStep()
    {
        TagTeamController? fight = Fights.Running;
        string key = fight is { QuickTime: { IsActive: true, IsRunning: true } } ? fight.QuickTime.CurrentKey : "";
        if (key != _key)
        {
            End();
            if (key != "")
                Begin(key, fight!.QuickTime.Robot);
        }
        if (key != "" && !_hasInput && fight!.QuickTime.InputPercentage > 0)
        {
            _hasInput = true;
            FirstInput?.Invoke(key);
        }
    }

    void Begin(string key, AnimationController robot)
    {
        (_key, _isOfSpecial, _hasInput) = (key, robot.state.IsSpecial(), false);
        Started?.Invoke(key);
        if (_isOfSpecial)
            SpecialStarted?.Invoke(robot.IsPlayers ? eQTEType.DAMAGE_QTE : eQTEType.DEFENCE_QTE);
    }

    void End()
    {
        (string ended, _key) = (_key, "");
        if (ended == "")
            return;

        Stopped?.Invoke(ended);
        if (_isOfSpecial)
            SpecialStopped?.Invoke(ended);
    }
}
