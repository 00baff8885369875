using System.Numerics;

namespace Clankdown.Art;

/// <summary>Where an effect sits: on a fighter's bone, or at a place in the world.</summary>
public readonly record struct Spot(Fighter? Who, int Bone, Vector3 Place)
{
    public static Spot On(Fighter who, int bone) => new(who, bone, default);
    public static Spot In(Vector3 place) => new(null, 0, place);

    public Vector3 Now => Who == null ? Place : Vector3.Transform(Inside(Who, Bone), Who.World[Bone]);

    // Hands and feet hang from their joints: effects sit in the middle of them.
    static Vector3 Inside(Fighter who, int bone)
    {
        for (int side = 0; side < 2; side++)
            if (bone == Rig.Hand(side)) return new Vector3(0, -who.Robot.Fist[side] * .55f, 0);
        return bone == Rig.Chest ? new Vector3(0, .12f, 0) : bone == Rig.Head ? new Vector3(0, .1f, 0) : default;
    }
}
