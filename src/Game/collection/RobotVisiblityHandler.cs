namespace Clankdown.Game;

/// <summary>Which robots are new to the shop.</summary>
public static class RobotVisiblityHandler
{
    public static void Init() { }
}
