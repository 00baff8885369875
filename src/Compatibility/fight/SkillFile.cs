using static Clankdown.Rules.PassiveSkills;

namespace Clankdown.Compatibility;

/// <summary>The file of skills and synergies, as older versions had it. The game reads skills.csv in its place, and ships this file for others.</summary>
public static class SkillFile
{
    const int FieldsOfSkill = 9;

    extension(PassiveSkills skills)
    {
        /// <summary>Makes the game go by the file. A row that cannot be read ends it; one that is no skill takes a place.</summary>
        public void ReadDataFile()
        {
            skills.skills.Clear();
            foreach (TableRow row in GameTable.Open("passive_skills/passive_skills.txt").Rows())
            {
                if (row.Count < 2)
                    continue;

                SkillInfo info = new();
                bool isSkill = row.Count >= FieldsOfSkill && Utility.CanParseEnum<ePassiveSkills>(row[0]);
                if (isSkill && !TryRead(row, info))
                    return;

                skills.skills.Add(info);
            }
        }
    }

    static bool TryRead(TableRow row, SkillInfo info)
    {
        string[] trigger = row[2].Split('$');
        bool isGood = row.Enum(0, "skill", out info.skill)
            & row.Enum(1, "applied on", out info.appliedOn)
            & row.Member(trigger[0].Trim(), "trigger", out info.trigger)
            & (trigger.Length == 1 || row.Number(trigger[1].Trim(), "trigger percentage", out info.triggerPercentage))
            & row.Enum(3, "attribute", out info.attribute)
            & row.Float(4, "percentage", out info.percentage)
            & row.Enum(5, "calculate based on", out info.calculateBasedOn)
            & row.Enum(6, "period", out info.period)
            & row.Float(7, "value", out info.value);
        if (!isGood)
            return false;

        string robots = row[8];
        info.bIsValidForAll = robots.Contains("all", StringComparison.Ordinal);
        if (info.bIsValidForAll || robots.Length == 0 || robots.Contains("Invalid", StringComparison.Ordinal))
            return true;

        bool areKnown = row.Enums(8, "robots", ':', out info.robotList);
        if (info.robotList.Count > 1)
            info.appliedOn = AppliedOn.Player_Team;
        return areKnown;
    }
}
