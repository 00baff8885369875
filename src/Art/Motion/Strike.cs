namespace Clankdown.Art;

/// <summary>A blow: when it lands, with what, on what, and how many frames the picture stops. Both: the other hand goes along with this one.</summary>
public sealed record Strike(float Frame, int Side, StrikeWith With, int TargetBone, int StopFrames, bool Both = false)
{
    /// <summary>The first bone of the limb that deals it.</summary>
    public int Root => With == StrikeWith.Foot ? Rig.Thigh(Side) : Rig.UpperArm(Side);

    /// <summary>The last one: a foot or a hand.</summary>
    public int End => With == StrikeWith.Foot ? Rig.Foot(Side) : Rig.Hand(Side);
}
