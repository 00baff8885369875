namespace Clankdown.Game;

/// <summary>A robot of the opponent's team and its job in it.</summary>
public sealed partial class TagData
{
    public RobotData player = null!;
}
