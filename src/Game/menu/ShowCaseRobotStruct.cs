namespace Clankdown.Game;

/// <summary>Who steps into the light of the showcase, and where the way back leads.</summary>
public sealed class ShowCaseRobotStruct
{
    public eRobotCardName robotName = eRobotCardName.none;
    public string prevScreen = "";
}
