namespace Clankdown.Rules;

/// <summary>How fast the clips of a robot play in a fight.</summary>
public sealed class StructAnimationSpeed
{
    /// <summary>By the names of the states, in small letters.</summary>
    public Dictionary<string, float> m_objRobotSpeedList = [];

    /// <summary>Reads the column `speed` of styles.csv; an empty field is 1.</summary>
    public static StructAnimationSpeed Load(eRobotCardName robot)
    {
        StructAnimationSpeed speeds = new();
        string? style = RobotCatalogue.Instance.Find(robot)?.Style;
        foreach (Row row in Content.Load<DataFile>("tables/styles")?.Rows ?? [])
            if ((row["style"] == FrameData.Common || row["style"] == style)
                && row.Enum("state", out eCharacterState state) & row.Float("speed", out float speed, otherwise: 1))
                speeds.m_objRobotSpeedList[state.Word()] = speed;
        return speeds;
    }
}
