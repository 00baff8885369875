namespace Clankdown.Compatibility;

public enum eRobotInternalParts
{
    MainFrame, PowerCore, MotherBoard, Hydraulics, Coolent,
}
