using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Where an effect is attached: to a fighter's bone, or at a place in the scene.</summary>
public readonly record struct Spot(Fighter? Who, int Bone, Vector3 Place)
{
    const float OverFloor = 0.1f;
    const string At = "at ", Rival = "rival ", Floor = "floor";

    public Vector3 Now => Who == null ? Place : Vector3.Transform(Inside(Who, Bone), Who.World[Bone]);

    public static Spot On(Fighter who, int bone) => new(who, bone, default);

    public static Spot In(Vector3 place) => new(null, 0, place);

    public static Spot Under(Fighter who) => In(who.Joint(Rig.Pelvis) with { Y = OverFloor });

    /// <summary>Reads a spot as clips write it: BONE, rival BONE, floor, rival floor, or "at side up forward".</summary>
    public static Spot Of(Fighter fighter, string where)
    {
        if (where.StartsWith(At, StringComparison.Ordinal))
        {
            float[] at = [.. where[At.Length..].Split(' ').Select(Numeral.Read)];
            return In(fighter.InScene(at[0], at[1], at[2]));
        }
        bool ofRival = where.StartsWith(Rival, StringComparison.Ordinal);
        Fighter who = ofRival ? fighter.Rival ?? fighter : fighter;
        string bone = ofRival ? where[Rival.Length..] : where;
        return bone == Floor ? Under(who) : On(who, Rig.Find(bone));
    }

    /// <summary>Throws if <see cref="Of"/> could not read this, so that mistakes in clips are found when they are loaded.</summary>
    public static void Check(string where)
    {
        if (where.StartsWith(At, StringComparison.Ordinal))
        {
            if (where[At.Length..].Split(' ').Select(Numeral.Read).Count() != 3)
                throw new FormatException("\"at\" needs three numbers: side, up, forward");
            return;
        }
        string bone = where.StartsWith(Rival, StringComparison.Ordinal) ? where[Rival.Length..] : where;
        if (bone != Floor)
            Rig.Find(bone);
    }

    /// <summary>An offset from the bone's joint to the middle of the hand, chest or head.</summary>
    static Vector3 Inside(Fighter who, int bone)
    {
        float up = bone == Rig.Hand(0) ? -who.Robot.Fist[0] * 0.55f
            : bone == Rig.Hand(1) ? -who.Robot.Fist[1] * 0.55f
            : bone == Rig.Chest ? 0.12f
            : bone == Rig.Head ? 0.1f
            : 0;
        return new Vector3(0, up, 0);
    }
}
