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
