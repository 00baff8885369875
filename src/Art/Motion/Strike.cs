namespace Clankdown.Art;

/// <summary>A blow: when it lands, with what, on what, and how many frames of hit-stop it has.</summary>
/// <param name="Both">The other hand moves along with this one.</param>
/// <param name="Back">The back of the hand leads: it comes from the middle of the body and swings out.</param>
public sealed record Strike(float Frame, int Side, StrikeWith With, int TargetBone, int StopFrames, bool Both = false, bool Back = false)
{
    /// <summary>The side to which the blow drives the rival's head. Two rivals mirror each other: what comes from the right goes to the left of both.</summary>
    public int Drives => Back ? Side : 1 - Side;

    /// <summary>The first bone of the limb that deals it.</summary>
    public int Root => With == StrikeWith.Foot ? Rig.Thigh(Side) : Rig.UpperArm(Side);

    /// <summary>The last one: a foot or a hand.</summary>
    public int End => With == StrikeWith.Foot ? Rig.Foot(Side) : Rig.Hand(Side);

    /// <summary>What it lands with when this robot deals it: without a blade in that hand a cut is a punch.</summary>
    public StrikeWith Of(Robot robot) => With == StrikeWith.Weapon && robot.Blade?.Bone != End ? StrikeWith.Fist : With;
}
