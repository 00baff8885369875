using System.Numerics;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Hit detection, without hitboxes or hurtboxes: a blow lands at one moment of its clip, if the rival is then near enough and in front.</summary>
sealed class BlowGiven(AnimationController robot)
{
    internal const float HitAngle = 40;     // a robot that has turned away further does not hit

    /// <summary>Where the rival was at that moment, in metres and degrees.</summary>
    public float Distance, Angle;

    bool _isOver;

    /// <summary>Whether the blow of this state has hurt the rival.</summary>
    public bool HasLanded { get; private set; }

    public bool IsComing => !_isOver && robot.state.IsBlow();

    /// <summary>A state begins, and perhaps a blow with it.</summary>
    public void Begin() => _isOver = HasLanded = false;

    /// <summary>The blow of this state will not land. False if its moment is over.</summary>
    public bool TryStop()
    {
        bool isComing = IsComing;
        _isOver = true;
        return isComing;
    }

    public void Step()
    {
        eCharacterState state = robot.state;
        if (_isOver || state.IsSpecial() || state.IsSpecialReaction() || !(robot.animState?.Time >= robot.Row.hitFrameTime))
            return;
        if (state == UpperBlockReaction && robot.Rival.state.IsSpecial())
            return;

        _isOver = true;
        BlowOutcome outcome = !Reaches(state) ? BlowOutcome.FallsShort
            : IsAimed() ? robot.Rival.BlowTaken.Take(state)
            : BlowOutcome.FindsNobody;
        HasLanded = outcome is BlowOutcome.Landed or BlowOutcome.Interrupts;
        if (state.IsBlow())
            robot.Fight.View.Judge(robot, outcome);
        robot.observer?.OnHitFrame(robot);
    }

    public bool Reaches(eCharacterState attack)
    {
        Distance = robot.Marks.DistanceToRival;
        return Distance <= robot.animInfoList[(int)attack]?.hitDist;
    }

    public bool IsAimed()
    {
        Vector3 forward = robot.Node.Forward, way = robot.Rival.Node.World - robot.Node.World;
        float lengths = forward.LengthSquared() * way.LengthSquared();
        Angle = lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forward, way) / MathF.Sqrt(lengths), -1, 1)));
        return Angle < HitAngle;
    }
}
