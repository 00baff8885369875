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
        RobotClip clip = new(name, movement, movement.Length / Movement.FramesPerSecond);
        if (movement.Data is { HitFrame: > 0 and var hit })
            clip.Markers["hit"] = (int)hit;
        string special = move.Replace("reaction", "", StringComparison.Ordinal);        // the victim's clip runs along with it
        if (special is "sp1" or "sp2" or "sp3")
            clip.MarkStrikes(moves[special].Strikes, blows: special[^1] - '0');
        return clip;
    }

    /// <summary>The robot that a clip is named after; none for those that all robots share.</summary>
    public static string Owner(string clip) => clip[..Math.Max(0, clip.IndexOf('_'))];

    /// <summary>
    /// The movement for a clip's name without its robot. In the showcase, a robot without a "showcase" of its own plays its "win".
    /// </summary>
    public static string Source(Moves moves, string move) => move == "showcase" && !moves.Has(move) ? "win" : move;

    /// <summary>The last strikes of a special are "blow1" to "blow3", which do damage. Those before are light: "touch1", "touch2" …</summary>
    /// <param name="blows">One in the first special, two in the second, three in the third.</param>
    void MarkStrikes(List<Strike> strikes, int blows)
    {
        int touches = Math.Max(0, strikes.Count - blows);
        for (int i = 0; i < strikes.Count; i++)
            Markers[i < touches ? $"touch{i + 1}" : $"blow{i - touches + 1}"] = (int)strikes[i].Frame;
    }

    protected override Pose At(float time)
    {
        HipGoal hips = _movement.Hips(time);
        Vector3 turn = Vector3.DegreesToRadians(_movement.Turn(Rig.Pelvis, time));
        float standing = MathF.Max(RobotTemplate.HipHeight + hips.Up * Leg, LyingHeight);
        float lying = LyingHeight + MathF.Max(0, hips.LieHeight) * Leg;
        float height = float.Lerp(standing, lying, Math.Clamp(hips.Lie, 0, 1));
        float way = Length > 0 ? _step * Math.Clamp(time / Length, 0, 1) : 0;
        return new(new(0, height, way), Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z), Vector3.One);
    }
}
