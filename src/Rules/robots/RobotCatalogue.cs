namespace Clankdown.Rules;

/// <summary>All robots of the game, with their public data.</summary>
public sealed class RobotCatalogue
{
    /// <summary>The height of a robot's collider, as a share of its own.</summary>
    const double BodyShare = 0.9;

    public readonly Dictionary<eRobotCardName, StructRobotBasicInfo> Robots = [];

    public RobotCatalogue()
    {
        foreach (Row row in Table.Rows("roster"))
            if (Read(row) is { } robot)
                Robots[robot.robotName] = robot;
    }

    public static RobotCatalogue Instance => App.State<RobotCatalogue>();

    /// <summary>The data of a robot that somebody has already. If its row has a mistake, it is an ordinary robot for now.</summary>
    public StructRobotBasicInfo this[eRobotCardName robot] => Robots.GetValueOrDefault(robot) ?? new();

    /// <summary>All robots of a grade, except secret ones. <see cref="eRobotCardTypes.any"/> gives these, too.</summary>
    public List<eRobotCardName> Of(eRobotCardTypes grade) => grade switch
    {
        eRobotCardTypes.any => [.. Robots.Keys],
        _ => [.. Robots.Values.Where(robot => robot.cardType == grade && !robot.IsSecret).Select(robot => robot.robotName)],
    };

    static StructRobotBasicInfo? Read(Row row)
    {
        bool isGood = row.Enum("id", out eRobotCardName robot)
            & row.Enum("grade", out eRobotCardTypes grade)
            & row.Enum("family", out eRobotSoundType sound)
            & row.Text("style", out string style)
            & row.Enum("reach", out RobotHitReachType reach)
            & row.Positive("health", out float health)
            & row.Positive("power", out float power)
            & row.Int("max_level", out int maxLevel)
            & row.Positive("height_m", out float height)
            & row.Positive("capsule_inner", out float innerRadius)
            & row.Positive("capsule_outer", out float outerRadius)
            & row.Float("node_height", out float nodeHeight, otherwise: 0)
            & row.Float("fall_height", out float fallHeight, otherwise: 0.3f)
            & (row["unsold"] is "" or "secret" or "gift" || row.Wrong("unsold", row["unsold"], "is neither secret nor gift"));
        if (!isGood)
            return null;

        return new StructRobotBasicInfo
        {
            robotName = robot,
            cardType = grade,
            health = health,
            damage = power,
            MaxLevel = maxLevel,
            Style = style,
            Reach = reach,
            Sound = sound,
            InnerRadius = innerRadius,
            OuterRadius = outerRadius,
            BodyHeight = (float)Math.Round(Math.Round(height * 100) * BodyShare) / 100,      // whole centimetres
            NodeHeight = nodeHeight,
            FallHeight = fallHeight,
            IsSecret = row["unsold"] == "secret",
            IsGift = row["unsold"] == "gift",
        };
    }
}
