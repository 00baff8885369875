using static Clankdown.Compatibility.OlderWords;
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

    extension(SkillInfo info) { public bool bIsValidForAll { get => Attached.Get(info, false); set => Attached.Set(info, value); } }

    static bool TryRead(TableRow row, SkillInfo info)
    {
        string[] trigger = row[2].Split('$');
        bool isGood = row.Enum(0, "skill", out info.skill)
            & row.Enum(1, "applied on", out info.appliedOn)
            & row.Member(trigger[0].Trim(), "trigger", out OlderWords.AttributeTrigger when)
            & (trigger.Length == 1 || row.Number(trigger[1].Trim(), "trigger percentage", out info.triggerPercentage))
            & row.Enum(3, "attribute", out OlderWords.Attribute changes)
            & row.Float(4, "percentage", out info.percentage)
            & row.Enum(5, "calculate based on", out CalculateBasedOn basedOn)
            & row.Enum(6, "period", out OlderWords.Period lasts)
            & row.Float(7, "value", out info.value);
        if (!isGood)
            return false;

        string robots = row[8];
        info.bIsValidForAll = robots.Contains("all", StringComparison.Ordinal);
        bool areKnown = true;
        if (info.bIsValidForAll)
            info.robotList = info.appliedOn == AppliedOn.Player ? [.. RobotCatalogue.Instance.Robots.Keys] : [];
        else if (robots.Length > 0 && !robots.Contains("Invalid", StringComparison.Ordinal))
        {
            areKnown = row.Enums(8, "robots", ':', out info.robotList);
            if (info.robotList.Count > 1)
                info.appliedOn = AppliedOn.Player_Team;
        }
        new OlderSkillRow(when, changes, lasts, basedOn).CopyTo(info);
        return areKnown;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new("passive_skills/passive_skills.txt", [MadeFile.Note("skills"), .. Table.Rows("skills").Select(Skill)]);
        yield return new("BuffData/BuffData.txt",
            [MadeFile.Note("buffs"), .. Table.Rows("buffs").Select(r => string.Join(',', r["buff"], r["fraction"], r["seconds"], Shares(r["colour"])))]);
    }

    /// <summary>The line of a skill. A trigger for low health contains the share: "Player_Health_Percentage$0.35".</summary>
    static string Skill(Row row)
    {
        var appliedOn = IsSynergy(row) ? PassiveSkills.AppliedOn.Player_Team : PassiveSkills.AppliedOn.Player;
        string trigger = row["below"] == "" ? row["when"] : $"{row["when"]}${row["below"]}";
        string basis = row["changes"] == "SP_Points" ? "Min" : "Current";
        return string.Join(',', row["id"], appliedOn, trigger, $"{row["whom"]}_{row["changes"]}", row["by"], basis, row["lasts"], row["seconds"], row["robots"]);
    }

    /// <summary>A team has it that has all its robots.</summary>
    static bool IsSynergy(Row skill) => skill["robots"].Contains(':');

    /// <summary>"#FF8000" as red, green and blue between 0 and 1.</summary>
    static string Shares(string colour)
    {
        Vector4 parts = Rgb.Read(colour).Color;
        return FormattableString.Invariant($"{parts.X:0.###}:{parts.Y:0.###}:{parts.Z:0.###}");
    }
}
