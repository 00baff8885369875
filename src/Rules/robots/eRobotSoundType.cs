namespace Clankdown.Rules;

/// <summary>What a robot sounds like.</summary>
public enum eRobotSoundType
{
    None = -1,
    Sleek,
    Grungy,
    Sci_Fi,
    Elemental,
    Tanky_Hydraulic,
}
