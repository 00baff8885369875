namespace Clankdown.Compatibility;

/// <summary>How fast the clips of a robot play in a fight.</summary>
public sealed class StructAnimationSpeed
{
    /// <summary>By the names of the states, in small letters.</summary>
    public Dictionary<string, float> m_objRobotSpeedList = [];

    /// <summary>The speeds that the game's own frame data give.</summary>
    public static StructAnimationSpeed Load(eRobotCardName robot)
    {
        StructAnimationSpeed speeds = new();
        string style = robot.Info.Style;
        for (eCharacterState state = eCharacterState.GetUpBack; state < eCharacterState.Last; state++)
            speeds.m_objRobotSpeedList[state.Word()] = FrameData.Instance.Of(style, state)?.Speed ?? 1;
        return speeds;
    }

    public void clearAnimationSpeedList() => m_objRobotSpeedList.Clear();
    public void printData() { }
}
