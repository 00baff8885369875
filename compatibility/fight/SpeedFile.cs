namespace Clankdown.Compatibility;

/// <summary>The older files of clip speeds, one for each robot and side: a state and its speed on each line. The game reads styles.csv in their place, and ships these files for others.</summary>
public static class SpeedFile
{
    extension(TagTeamController)
    {
        /// <summary>Null for a robot without a file.</summary>
        public static StructAnimationSpeed? LoadRobotSpeedData(RobotType side, string robot)
        {
            string path = $"AnimationSpeed/{(side == RobotType.PLAYER ? "player" : "opponent")}/{robot}.txt";
            if (Utility.GetFileData(path) is not { } lines)
                return null;

            StructAnimationSpeed speeds = new();
            foreach (TableRow row in new GameTable(path, lines).Rows(untilEnd: true))
                if (row.Float(1, "speed", out float speed) && !speeds.m_objRobotSpeedList.TryAdd(row[0], speed))
                    row.Fail(row[0], "stands there twice");
            return speeds;
        }
    }
}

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
