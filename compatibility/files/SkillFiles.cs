namespace Clankdown.Compatibility.Files;

/// <summary>The effects of skills, synergies and buffs, in the formats of earlier versions.</summary>
static class SkillFiles
{
    public static IEnumerable<MadeFile> Make()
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
