using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// Weapons hang on the back in ordinary moves and are in the hands where the clip draws them. The props of a special are in the ring
/// from their first key in the clip to their last.
/// </summary>
static class Props
{
    /// <summary>Half the width of a painted backdrop, in metres; no other prop is so wide.</summary>
    public const float Backdrop = 5;

    const float PutAway = 0.001f;       // scale of a hidden prop; it cannot be 0, or its bone would have no inverse

    /// <summary>The props that are there now.</summary>
    public static IEnumerable<Prop> InRing(Fighter of) =>
        of.Movement.Props.Count > 0 ? of.Robot.Props.Where(prop => prop.Parent == Prop.Ring && WayOf(prop, of) != null) : [];

    public static void Place(Skeleton body, Fighter of)
    {
        float drawn = of.Movement.Drawn(of.Frame);
        foreach (Prop prop in of.Robot.Props)
            body[prop.Bone] = prop.Parent == Prop.Ring
                ? PlaceInRing(prop, of)
                : Matrix4x4.CreateScale(MathF.Max(prop.Drawn ? drawn : 1 - drawn, PutAway)) * body[prop.Parent];
    }

    static KeyedPath? WayOf(Prop prop, Fighter of) => of.Movement.Props.TryGetValue(prop.Name, out KeyedPath? way) && way.Runs(of.Frame) ? way : null;

    static Matrix4x4 PlaceInRing(Prop prop, Fighter of)
    {
        if (WayOf(prop, of) is not { } way)
            return Matrix4x4.CreateScale(PutAway);

        float[] at = way.At(of.Frame);
        Matrix4x4 size = Matrix4x4.CreateScale(MathF.Max(SizeOf(way, of), PutAway));
        float up = at[1] + (of.Movement.OnHeads.Contains(prop.Name) ? Higher(at[1], of.Rival) : 0);
        return size * Skeleton.Turned(new Vector3(at[3], at[4], at[5])) * Matrix4x4.CreateTranslation(-at[0], up, at[2] * of.Apart);
    }

    /// <summary>
    /// A prop that is still there when a special ends shrinks away, unless it is moving, disappears earlier, or belongs to a last pose.
    /// </summary>
    static float SizeOf(KeyedPath way, Fighter of)
    {
        const float Shrinks = 6, Over = 16, Still = 0.4f;       // frames; frames from the end of the special; metres
        float left = way.End - of.Frame;
        if (left > Shrinks || of.Movement.Holds || of.Movement.Length - way.End > Over)
            return 1;

        float[] before = way.At(way.End - Shrinks), last = way.At(way.End);
        bool isMoving = before.Take(3).Zip(last, (a, b) => MathF.Abs(a - b)).Max() >= Still;
        return isMoving ? 1 : Ease.InOut(left / Shrinks);
    }

    /// <summary>Clips are written for a rival of usual height: a prop that hits the head is moved up or down for others, but not near the floor.</summary>
    static float Higher(float up, Fighter? rival)
    {
        const float Usual = 2.1f, Floor = 0.6f, Head = 1.5f;
        return rival == null ? 0 : (rival.Robot.Crown - Usual) * Math.Clamp((up - Floor) / (Head - Floor), 0, 1);
    }
}
