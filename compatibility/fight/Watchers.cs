namespace Clankdown.Compatibility;

/// <summary>Tells scripts when a buff of the fight can be used, begins or ends. It looks at them in each step, so that the game does not have to tell it.</summary>
public sealed class BuffWatcher : Component
{
    public Action<Buff>? StateChanged;

    readonly Dictionary<Buff, Buff.BuffState> _states = [];

    public static BuffWatcher Instance => One<BuffWatcher>(nameof(BuffWatcher));

    protected override void OnStep()
    {
        foreach (Buff buff in Fights.Running?.Buffs.Taken.OfType<Buff>() ?? [])
        {
            if (_states.GetValueOrDefault(buff, Buff.BuffState.None) == buff.state)
                continue;

            _states[buff] = buff.state;
            StateChanged?.Invoke(buff);
        }
    }
}

/// <summary>What a special's quick-time event changes: the damage dealt or the damage taken.</summary>
public enum eQTEType { DAMAGE_QTE, DEFENCE_QTE }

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

/// <summary>Observes a robot for a script, which sets it as the robot's <c>observer</c>.</summary>
public abstract class AnimationControllerObserver : Component
{
    public abstract void StateSet(eCharacterState state, AnimationController robot);

    /// <summary>The robot was stopped on its way.</summary>
    public virtual void Collided() { }

    /// <summary>A blow is at the moment in which it lands or misses.</summary>
    public abstract void OnHitFrame(AnimationController robot);
}

/// <summary>Tells an observer what a robot does. It looks at the robot in each step, so that the game does not have to tell it.</summary>
public sealed class RobotWatcher : Component
{
    internal AnimationControllerObserver? Observer;

    eCharacterState _state;
    bool _hadBlow;
    Vector3 _place;

    protected override void OnLateStep()
    {
        AnimationController robot = Node.Own<AnimationController>();
        if (robot.state != _state)
            Observer?.StateSet(robot.state, robot);
        bool hasBlow = robot.state.IsBlow() && robot.animState?.Time < robot.Frames.hitFrameTime;
        if (_hadBlow && !hasBlow && robot.state == _state)
            Observer?.OnHitFrame(robot);
        if (robot.ClipPlayer.RootStep != Vector3.Zero && Node.World == _place)
            Observer?.Collided();
        (_state, _hadBlow, _place) = (robot.state, hasBlow, Node.World);
    }
}

public static class RobotObservers
{
    extension(AnimationController robot)
    {
        public AnimationControllerObserver? observer
        {
            get => robot.Node.Get<RobotWatcher>()?.Observer;
            set => robot.Node.GetOrAdd<RobotWatcher>().Observer = value;
        }
    }
}
