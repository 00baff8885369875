namespace Clankdown.Game;

public enum eRobotInternalParts
{
    MainFrame, PowerCore, MotherBoard, Hydraulics, Coolent,
}
