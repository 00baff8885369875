namespace Clankdown.Compatibility;

/// <summary>The attach points of effects: parts of the body.</summary>
public enum SparkingPartReactant
{
    No_Part,
    Head,
    Neck,
    MiddleBody,
    LeftKnee,
    RightKnee,
    LeftHand,
    RightHand,
    LeftFoot,
    RightFoot,
    Weapon_Gun_CTRL,
}
