namespace Clankdown.Compatibility;

/// <summary>Where a weapon is worn.</summary>
public enum eWeaponBodyPart
{
    R_Hand,
    L_Hand,
    R_Clavicle,
    L_Clavicle,
    UpperSpine,
    L_Forearm,
    Spine2,
}
