namespace Clankdown.Game;

/// <summary>The robot to show in the showcase, and the screen that has opened it.</summary>
public sealed class ShowCaseRobotStruct
{
    public eRobotCardName robotName = eRobotCardName.none;
    public string prevScreen = "";
}
