namespace Clankdown.Art;

/// <summary>A blow: when it lands, with what, on what, and how many frames of hit-stop it has.</summary>
/// <param name="Both">Whether the other hand moves along with this one.</param>
/// <param name="Back">Whether it is a backhand, which swings outwards from the middle of the body.</param>
public sealed record Strike(float Frame, int Side, StrikeWith With, int TargetBone, int StopFrames, bool Both = false, bool Back = false)
{
    /// <summary>The side to which the blow drives the rival's head, as the rival sees it. Fighters mirror each other, so the attacker's right is the rival's right, too.</summary>
    public int Drives => Back ? Side : 1 - Side;

    /// <summary>The first bone of the limb that deals it.</summary>
    public int Root => With == StrikeWith.Foot ? Rig.Thigh(Side) : Rig.UpperArm(Side);

    /// <summary>The last one: a foot or a hand.</summary>
    public int End => With == StrikeWith.Foot ? Rig.Foot(Side) : Rig.Hand(Side);

    // strike FRAME L|R head|chest|belly light|medium|heavy [foot|weapon|prop] [both] [back]
    internal static Strike Read(Line line)
    {
        int side = line.Word(1) switch
        {
            "L" => 0,
            "R" => 1,
            var word => throw line.Error($"no side '{word}'"),
        };
        int target = line.Word(2) switch
        {
            "head" => Rig.Head,
            "chest" => Rig.Chest,
            "belly" => Rig.Belly,
            var word => throw line.Error($"no target '{word}'"),
        };
        int stop = line.Has("light") ? 2
            : line.Has("medium") ? 3
            : line.Has("heavy") ? 4
            : throw line.Error("is it light, medium or heavy?");
        StrikeWith with = line.Has("prop") ? StrikeWith.Prop
            : line.Has("foot") ? StrikeWith.Foot
            : line.Has("weapon") ? StrikeWith.Weapon
            : StrikeWith.Fist;
        return new(line.Number(0), side, with, target, stop, line.Has("both"), line.Has("back"));
    }

    /// <summary>What it lands with when this robot deals it: without a blade in that hand, a cut becomes a punch.</summary>
    public StrikeWith Of(Robot robot) => With == StrikeWith.Weapon && robot.Blade?.Bone != End ? StrikeWith.Fist : With;
}

/// <summary>What a blow lands with.</summary>
public enum StrikeWith { Fist, Foot, Weapon, Prop }
