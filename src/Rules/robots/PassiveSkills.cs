namespace Clankdown.Rules;

/// <summary>The robots' skills, and the synergies that a team of certain robots has.</summary>
public sealed partial class PassiveSkills
{
    const string Path = "passive_skills/passive_skills.txt";
    const int FieldsOfSkill = 9;

    /// <summary>The skills in the file's order: a skill's number is its index.</summary>
    public List<SkillInfo> skills = [];

    public PassiveSkills() => ReadDataFile();

    public static PassiveSkills Instance => App.State<PassiveSkills>();

    public static void Init() => _ = Instance;

    public SkillInfo? GetSkillInfo(ePassiveSkills id) =>
        id != ePassiveSkills.None && skills.ElementAtOrDefault((int)id) is { } info && info.skill != ePassiveSkills.None ? info : null;

    /// <summary>The skills of single robots, or those that a team has together.</summary>
    public List<ePassiveSkills> GetMatchingSkills(AppliedOn appliedOn, List<eRobotCardName> robotList) => appliedOn switch
    {
        AppliedOn.Player => [.. skills.Where(info => info.appliedOn == appliedOn).SelectMany(info =>
            Enumerable.Repeat(info.skill, info.bIsValidForAll ? 1 : robotList.Count(info.robotList.Contains)))],
        AppliedOn.Player_Team => [.. skills.Where(info => IsSynergy(info) && info.robotList.TrueForAll(robotList.Contains)).Select(info => info.skill)],
        _ => [],
    };

    /// <summary>The first synergy of a team, or None.</summary>
    public ePassiveSkills SynergyOf(IEnumerable<RobotCardInfo> team) => SynergyOf([.. team.Select(card => card.m_eRobotName)]);

    public ePassiveSkills SynergyOf(List<eRobotCardName> team) => GetMatchingSkills(AppliedOn.Player_Team, team) is [var first, ..] ? first : ePassiveSkills.None;

    /// <summary>The synergies that a robot takes part in.</summary>
    public List<ePassiveSkills> GetMatchingTeamSkills(eRobotCardName robot) =>
        [.. skills.Where(info => IsSynergy(info) && info.robotList.Contains(robot)).Select(info => info.skill)];

    /// <summary>The robots of a team that come closest to a synergy; empty places stay empty.</summary>
    public List<eRobotCardName> GetMatchingSynergyRobots(List<eRobotCardName> robotList)
    {
        SkillInfo? closest = skills.Where(IsSynergy).MaxBy(Friends);
        return closest == null || Friends(closest) == 0 ? []
            : [.. robotList.Where(robot => robot == eRobotCardName.none || closest.robotList.Contains(robot))];

        int Friends(SkillInfo info) => robotList.Count(robot => robot != eRobotCardName.none && info.robotList.Contains(robot));
    }

    /// <summary>All synergies that come equally close.</summary>
    public List<SkillInfo> GetAllMatchingSynergyInfo(List<eRobotCardName> robotList)
    {
        int most = skills.Where(IsSynergy).Select(Friends).DefaultIfEmpty().Max();
        return most == 0 ? [] : skills.FindAll(info => IsSynergy(info) && Friends(info) == most);

        int Friends(SkillInfo info) => robotList.Count(info.robotList.Contains);
    }

    static bool IsSynergy(SkillInfo info) => info is { appliedOn: AppliedOn.Player_Team, bIsValidForAll: false, robotList.Count: > 0 };

    /// <summary>A row that cannot be read ends the table, as the skills behind it would have wrong numbers.</summary>
    void ReadDataFile()
    {
        skills.Clear();
        foreach (TableRow row in GameTable.Open(Path).Rows())
        {
            if (row.Count < 2)
                continue;

            SkillInfo info = new();
            bool isSkill = row.Count >= FieldsOfSkill && Utility.CanParseEnum<ePassiveSkills>(row[0]);
            if (isSkill && !TryRead(row, info))
                return;

            skills.Add(info);
        }
    }

    static bool TryRead(TableRow row, SkillInfo info)
    {
        string[] trigger = row[2].Split('$');
        if (!(row.Enum(0, "skill", out info.skill) & row.Enum(1, "applied on", out info.appliedOn) & row.Member(trigger[0].Trim(), "trigger", out info.trigger)
            & (trigger.Length == 1 || row.Number(trigger[1].Trim(), "trigger percentage", out info.triggerPercentage))
            & row.Enum(3, "attribute", out info.attribute) & row.Float(4, "percentage", out info.percentage)
            & row.Enum(5, "calculate based on", out info.calculateBasedOn) & row.Enum(6, "period", out info.period) & row.Float(7, "value", out info.value)))
            return false;

        string robots = row[8];
        info.bIsValidForAll = robots.Contains("all", StringComparison.Ordinal);
        if (info.bIsValidForAll || robots.Length == 0 || robots.Contains("Invalid", StringComparison.Ordinal))
            return true;

        bool areKnown = row.Enums(8, "robots", ':', out List<eRobotCardName> names);
        info.robotList = names;
        if (names.Count > 1)
            info.appliedOn = AppliedOn.Player_Team;
        return areKnown;
    }
}
