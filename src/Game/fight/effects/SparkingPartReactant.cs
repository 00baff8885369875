namespace Clankdown.Game;

/// <summary>Body parts at which effects and floating numbers are placed.</summary>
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
