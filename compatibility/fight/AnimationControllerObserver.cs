using System.Numerics;

namespace Clankdown.Compatibility;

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
