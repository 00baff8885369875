namespace Clankdown.Game;

/// <summary>How fast a robot plays each of its clips.</summary>
public sealed class StructAnimationSpeed
{
    public Dictionary<string, float> m_objRobotSpeedList = [];
}
