namespace Clankdown.Game;

/// <content>How fast each robot's clips are played, on either side.</content>
public sealed partial class TagTeamController
{
    const string SpeedFolder = "AnimationSpeed/";

    public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objPlayerAnimationSpeed = [];
    public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objOpponentAnimationSpeed = [];

    /// <summary>Loads the speeds of all clips. Called before the robots are built: their models ask for them.</summary>
    public void LoadAnimationSpeedData(List<TagRobotInfo> players, List<TagRobotInfo> opponents)
    {
        m_objPlayerAnimationSpeed = Load(players, RobotType.PLAYER);
        m_objOpponentAnimationSpeed = Load(opponents, RobotType.OPPONENT);
    }

    /// <summary>Reads one robot's speeds; null when it has no file.</summary>
    public static StructAnimationSpeed? LoadRobotSpeedData(RobotType side, string robot)
    {
        string path = $"{SpeedFolder}{(side == RobotType.PLAYER ? "player" : "opponent")}/{robot}.txt";
        if (Utility.GetFileData(path) is not { } lines)
            return null;

        StructAnimationSpeed speeds = new();
        foreach (TableRow row in new GameTable(path, lines).Rows(untilEnd: true))
            if (row.Float(1, "speed", out float speed) && !speeds.m_objRobotSpeedList.TryAdd(row[0], speed))
                row.Fail(row[0], "stands there twice");
        return speeds;
    }

    public StructAnimationSpeed? GetAnimationSpeed(RobotType side, eRobotCardName robot) => side switch
    {
        RobotType.PLAYER => m_objPlayerAnimationSpeed.GetValueOrDefault(robot),
        RobotType.OPPONENT => m_objOpponentAnimationSpeed.GetValueOrDefault(robot),
        _ => null,
    };

    static Dictionary<eRobotCardName, StructAnimationSpeed?> Load(List<TagRobotInfo> slots, RobotType side) =>
        slots.Select(slot => slot.robotInfo.m_eRobotName).Distinct().ToDictionary(robot => robot, robot => LoadRobotSpeedData(side, robot.ToString()));
}
