using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// A robot's movement as the rules see it: its length, the height of the hips, and its root motion.
/// Everything else in the movement is only drawn.
/// </summary>
public sealed class RobotClip : Clip
{
    const float Leg = 0.9f;             // metres: for the rules, all robots have these legs
    const float LyingHeight = 0.24f;

    readonly Movement _movement;
    readonly float _step;               // metres forward

    RobotClip(string name, Movement movement, float length) : base(name, length)
    {
        _movement = movement;
        _step = movement.Data?.Step ?? 0;
        Loops = movement.Loop;
    }

    /// <param name="asset">"getupback", "hazmat_lp1"; older scripts write "robot@" before it.</param>
    public static Clip Read(ContentFolder folder, string asset)
    {
        string name = asset[(asset.IndexOf('@') + 1)..], robot = Owner(name);
        string move = robot == "" ? name : name[(robot.Length + 1)..];
        Moves moves = robot == "" ? Moves.OfStyle(folder) : Moves.Of(folder, robot);
        Movement movement = moves[Source(moves, move)];
        return new RobotClip(name, movement, movement.Length / Movement.FramesPerSecond);
    }

    /// <summary>The robot that a clip is named after; none for those that all robots share.</summary>
    public static string Owner(string clip) => clip[..Math.Max(0, clip.IndexOf('_'))];

    /// <summary>
    /// The movement for a clip's name without its robot. In the showcase, a robot without a "showcase" of its own plays its "win".
    /// </summary>
    public static string Source(Moves moves, string move) => move == "showcase" && !moves.Has(move) ? "win" : move;

    protected override void Write(Pose pose, float time)
    {
        HipGoal hips = _movement.Hips(time);
        Vector3 turn = Vector3.DegreesToRadians(_movement.Turn(Rig.Pelvis, time));
        float standing = MathF.Max(RobotTemplate.HipHeight + hips.Up * Leg, LyingHeight);
        float lying = LyingHeight + MathF.Max(0, hips.LieHeight) * Leg;
        float height = float.Lerp(standing, lying, Math.Clamp(hips.Lie, 0, 1));
        float way = Length > 0 ? _step * Math.Clamp(time / Length, 0, 1) : 0;
        pose[RobotTemplate.Pelvis] = new Bone(
            new Vector3(0, height, way),
            Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z),
            Vector3.One);
    }
}
