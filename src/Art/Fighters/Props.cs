using System.Numerics;

namespace Clankdown.Art;

/// <summary>Weapons hang on the back in ordinary moves and lie in the hands where the clip draws them. The things of a special stand in the ring
/// from their first key in the clip to their last.</summary>
static class Props
{
    const float PutAway = 0.001f;       // of its size: a bone cannot vanish

    /// <summary>The things that are there now.</summary>
    public static IEnumerable<Prop> InRing(Fighter of) => of.Movement.Props.Count > 0 ? of.Robot.Props.Where(prop => prop.Parent == Prop.Ring && WayOf(prop, of) != null) : [];

    public static void Place(Skeleton body, Fighter of)
    {
        float drawn = of.Movement.Drawn(of.Frame);
        foreach (Prop prop in of.Robot.Props)
            body[prop.Bone] = prop.Parent == Prop.Ring
                ? PlaceInRing(prop, of)
                : Matrix4x4.CreateScale(MathF.Max(prop.Drawn ? drawn : 1 - drawn, PutAway)) * body[prop.Parent];
    }

    static Course? WayOf(Prop prop, Fighter of) => of.Movement.Props.TryGetValue(prop.Name, out Course? way) && way.Runs(of.Frame) ? way : null;

    static Matrix4x4 PlaceInRing(Prop prop, Fighter of)
    {
        if (WayOf(prop, of) is not { } way)
            return Matrix4x4.CreateScale(PutAway);
        float[] at = way.At(of.Frame);
        float up = at[1] + (of.Movement.OnHeads.Contains(prop.Name) ? Higher(at[1], of.Rival) : 0);
        return Skeleton.Turned(new Vector3(at[3], at[4], at[5])) * Matrix4x4.CreateTranslation(-at[0], up, at[2] * of.Apart);
    }

    /// <summary>Clips are written for a rival of usual height: what hits the head of another one is lifted or lowered, but not on the floor.</summary>
    static float Higher(float up, Fighter? rival)
    {
        const float Usual = 2.1f, Floor = 0.6f, Head = 1.5f;
        return rival == null ? 0 : (rival.Robot.Crown - Usual) * Math.Clamp((up - Floor) / (Head - Floor), 0, 1);
    }
}
