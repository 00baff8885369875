namespace Clankdown.Rules;

/// <summary>The animation speed of each of a robot's clips.</summary>
public sealed class StructAnimationSpeed
{
    public Dictionary<string, float> m_objRobotSpeedList = [];

    /// <summary>The file that they stand in.</summary>
    public string Source { get; init; } = "";

    /// <summary>Null for a robot without a file.</summary>
    public static StructAnimationSpeed? Load(RobotType side, string robot)
    {
        string path = $"AnimationSpeed/{(side == RobotType.PLAYER ? "player" : "opponent")}/{robot}.txt";
        if (Utility.GetFileData(path) is not { } lines)
            return null;

        StructAnimationSpeed speeds = new() { Source = path };
        foreach (TableRow row in new GameTable(path, lines).Rows(untilEnd: true))
        {
            if (!Enum.TryParse(row[0], ignoreCase: true, out eCharacterState _))
                row.Fail("clip", $"{row[0]} is no state of a robot");
            else if (row.Float(1, "speed", out float speed) && !speeds.m_objRobotSpeedList.TryAdd(row[0], speed))
                row.Fail(row[0], "stands there twice");
        }
        return speeds;
    }
}
