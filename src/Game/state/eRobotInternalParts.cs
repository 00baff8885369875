namespace Clankdown.Game;

/// <summary>Parts inside a robot that older games could buy.</summary>
public enum eRobotInternalParts
{
    MainFrame,
    PowerCore,
    MotherBoard,
    Hydraulics,
    Coolent,
}
