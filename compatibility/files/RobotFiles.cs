/*
 * Writes one line for each robot into a shared list, and a file of its own for each with a key at
 * the start of its lines. Both come straight from the roster table; only the collider's height and
 * the upgrade costs are worked out.
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The properties of each robot at level 1, in the formats of earlier versions.</summary>
static class RobotFiles
{
    /// <summary>
    /// As a decimal it keeps the product exact before it is rounded to two places, where a half
    /// goes to the even digit: 1.85 m gives 1.665 and so 1.66.
    /// </summary>
    const decimal BodyShare = 0.9m;      // the height of its collider, as a share of its own

    public static IEnumerable<MadeFile> Make()
    {
        yield return new("robot_info/robot_basic_info.txt", [MadeFile.Note("roster"), .. Table.Rows("roster").Select(Basics)]);
        foreach (Row robot in Table.Rows("roster"))
            yield return new($"robot_info/robotinfo_{robot["id"]}.txt", [MadeFile.Note("roster", "specials", "balance"), .. Lines(robot)]);
    }

    /// <summary>
    /// Cutting the commas at the end leaves out an empty "unsold", so such a line has seven fields
    /// instead of eight.
    /// </summary>
    static string Basics(Row robot) =>
        string.Join(',', robot["id"], robot["display"], robot["style"], robot["grade"], robot["health"], robot["power"], robot["max_level"],
            robot["unsold"]).TrimEnd(',');

    static IEnumerable<string> Lines(Row robot) =>
    [
        $"RobotName,{robot["id"]}",
        $"DisplayName,{robot["display"]}",
        $"Rank,{eRobotRanks.Normal}",
        "Level,1",
        $"Hit-Reach,{robot["reach"]}",
        "Behavior,Agg",
        $"CardType,{robot["grade"]}",
        $"RobotType,{robot["family"]}",
        $"Capsule,{robot["capsule_inner"]},{Math.Round((decimal)robot.Number("height_m") * BodyShare, 2).ToString("0.##")},{robot["capsule_outer"]}",
        $"Base,{robot["health"]},{robot["power"]}",
        $"MaxLevel,{robot["max_level"]}",
        "PassiveSkillIcon,Yes",
        .. Enumerable.Range(1, 3).Select(special => $"SP{special}_upgradeCost,{BalanceFiles.Upgrades(special, robot["grade"])}"),
        "#EOF",
    ];
}
