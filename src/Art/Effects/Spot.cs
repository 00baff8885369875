using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Where an effect is attached: to a fighter's bone, or at a place in the scene.</summary>
public readonly record struct Spot(Fighter? Who, int Bone, Vector3 Place)
{
    const float OverFloor = 0.1f;

    public Vector3 Now => Who == null ? Place : Vector3.Transform(Inside(Who, Bone), Who.World[Bone]);

    public static Spot On(Fighter who, int bone) => new(who, bone, default);

    public static Spot In(Vector3 place) => new(null, 0, place);

    public static Spot Under(Fighter who) => In(who.Joint(Rig.Pelvis) with { Y = OverFloor });

    /// <summary>Reads a place as clips write it: BONE, rival BONE, floor, rival floor, or "at side up forward". The result finds it for a fighter.</summary>
    public static Func<Fighter, Spot> Read(string where)
    {
        string[] words = where.Split(' ');
        if (words[0] == "at")
        {
            if (words.Length != 4)
                throw new FormatException("\"at\" needs three numbers: side, up, forward");
            float side = Numeral.Read(words[1]), up = Numeral.Read(words[2]), forward = Numeral.Read(words[3]);
            return fighter => In(fighter.InScene(side, up, forward));
        }
        bool isRivals = words[0] == "rival";
        string part = string.Join(' ', isRivals ? words[1..] : words);
        if (part == "floor")
            return fighter => Under(Who(fighter));
        int bone = Rig.Find(part);
        return fighter => On(Who(fighter), bone);

        Fighter Who(Fighter fighter) => isRivals ? fighter.Rival ?? fighter : fighter;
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
