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

    /// <summary>What it lands with when this robot deals it: without a blade in that hand, a cut becomes a punch.</summary>
    public StrikeWith Of(Robot robot) => With == StrikeWith.Weapon && robot.Blade?.Bone != End ? StrikeWith.Fist : With;
}
