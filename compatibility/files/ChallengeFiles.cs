namespace Clankdown.Compatibility.Files;

/// <summary>The categories of challenges, the challenges, and a file with the fights of each, in the format of earlier versions. The files are for other people's scripts; the game itself reads the tables.</summary>
static class ChallengeFiles
{
    const string OpensAt = "Tier2,Ladder_2";
    const string Nobody = "none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";
    const string WinText = nameof(eRewardConditions.WIN_FIGHT) + "_text";
    const int Battery = 2;      // battery levels that a fight costs

    public static IEnumerable<MadeFile> Make()
    {
        yield return new("challenges/Categories.txt",
        [
            MadeFile.Note("challenge_categories"), OpensAt, "#", "# key,unlocked by,value,unlock text,name,description,groups,big prizes,visible for",
            .. Table.Rows("challenge_categories").Select(Category),
        ]);
        yield return new("challenges/challenges.txt", [MadeFile.Note("challenges"), .. Table.Rows("challenges").Select(Challenge)]);
        Dictionary<string, Row> roster = Table.Rows("roster").ToDictionary(robot => robot["id"]);
        foreach (IGrouping<string, Row> challenge in Table.Rows("challenge_fights").GroupBy(r => r["challenge"]))
            yield return new($"challenges/{challenge.Key}.txt", [MadeFile.Note("challenge_fights"), .. challenge.Select(fight => Fight(fight, roster))]);
    }

    static string Category(Row row)
    {
        string opens = Strings.FindMember<eTiers>(row["tier"]) is { } works ? $"PROGRESSION,{(int)works}_0" : $"ROBOT_REQUIRED,{row["grade"]}";
        return string.Join(',', row["key"], opens, row["key"] + "_unlock",
            row["key"] + "_name", row["key"] + "_desc", row["mega"].Split(':').Length, row["mega"].Replace(':', '_'), "none");
    }

    static string Challenge(Row row) => string.Join(',',
    [
        row["key"], row["category"], row["group"], "none", row["key"] + "_name", "",
        row["condition"], row["robot"], row["rank"], row["card_type"], row["level"], row["condition"] + "_text", row["key"] + "_desc",
        "NA", "NA", "NA", .. CareerFiles.Xp(row, "|"),        // open at all times
    ]);

    static string Fight(Row row, Dictionary<string, Row> roster) => string.Join(',',
    [
        $"{row["challenge"]}_{row["fight"]}", RuleNames.Of(row, least: 1).First().Replace(",", $",{RuleText(row)},"),
        eRewardConditions.WIN_FIGHT, WinText, "NA", eRewardTypes.DigiPoint, row["digi_1"],
        row["condition_2"], TaskText(row, 2), row["condition_value_2"], row["reward_2"], row["reward_value_2"],
        row["condition_3"], TaskText(row, 3), row["condition_value_3"], eRewardTypes.GoldPoint, row["gold_3"],
        row["max_xp"], row["coins"],
        .. CareerFiles.Rivals(row, roster).Concat(Enumerable.Repeat(Nobody, PlayerGameData.TeamSize)).Take(PlayerGameData.TeamSize),
        row["arena"], Battery,
    ]);

    static string? RuleText(Row fight) => SpecialRules.Read(fight).Keys.Select(rule => $"{rule}_text").FirstOrDefault();

    static string TaskText(Row fight, int slot) => CReward.TextOf(fight[$"condition_{slot}"], fight[$"condition_value_{slot}"]);
}
