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

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new("config/animation/basic.txt", Names(eCharacterState.GetUpBack, eCharacterState.GetOut));
        yield return new("config/animation/reaction.txt", Names(eCharacterState.LP1Reaction, eCharacterState.FallChestReaction));
        yield return new("config/animation/actions.txt", Names(eCharacterState.LP1, eCharacterState.HP3));

        foreach (eRobotCardName robot in RobotCatalogue.Instance.Robots.Keys)
            foreach (string side in (string[])["player", "opponent"])
                yield return new($"AnimationSpeed/{side}/{robot}.txt", [.. Speeds(robot.Info.Style), "#EOF"]);
    }

    static IEnumerable<string> Speeds(string style) =>
        from state in Enum.GetValues<eCharacterState>()
        let move = FrameData.Instance.Of(style, state)
        where move != null
        select $"{state.Word()},{move.Speed}";

    static IEnumerable<string> Names(eCharacterState from, eCharacterState to) =>
        Enum.GetValues<eCharacterState>().Where(state => state >= from && state <= to).Select(state => state.Word());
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
