namespace Clankdown.Compatibility.Files;

/// <summary>The career in the format of earlier versions: works (tiers), ladders, fights and rivals. The files are for other people's scripts; the game itself reads the tables.</summary>
static class CareerFiles
{
    const char Between = ':';
    const int Cards = 2;

    public static IEnumerable<MadeFile> Make()
    {
        IReadOnlyList<Row> tiers = Table.Rows("tiers");
        ILookup<string, Row> ladders = Table.Rows("ladders").ToLookup(ladder => ladder["tier"]);
        ILookup<string, Row> fights = Table.Rows("fights").ToLookup(fight => fight["tier"] + fight["ladder"]);
        Dictionary<string, Row> roster = Table.Rows("roster").ToDictionary(robot => robot["id"]);
        foreach (Row tier in tiers)
        {
            Row[] own = [.. ladders[tier["tier"]]];
            yield return new($"TierData/{tier["tier"]}.txt",
                [tier["tier"], $"{own.Length}", .. Xp(tier, ",")]);
            yield return new($"TierData/{tier["tier"]}_Ladders.txt",
                [MadeFile.Note("ladders", "fights"),
                    .. own.SelectMany(ladder => Ladder(ladder, [.. fights[ladder["tier"] + ladder["ladder"]]], roster)), "#EOF"]);
        }
        ILookup<string, Row> rewards = Table.Rows("fight_rewards").ToLookup(reward => reward["tier"]);
        int[][] wages = [.. tiers.Select(tier => ladders[tier["tier"]].Select(WageOf).ToArray())];
        yield return new("TotalRewards/total_ladder_reward.txt",
            [MadeFile.Note("tiers"), .. tiers.Select((tier, i) => $"{tier["tier"]},{string.Join(',', Filled(wages[i]))}"), "#EOF"]);
        yield return new("TotalRewards/total_tier_reward.txt",
            [MadeFile.Note("tiers"), .. tiers.Select((tier, i) => Total(tier, wages[i], [.. rewards[tier["tier"]]])), "#EOF"]);
        yield return new("equalize_cost.txt",
            [MadeFile.Note("tiers"), .. tiers.Select(t => $"{t["tier"]},{t["equalize_1"]},{t["equalize_2"]},{t["equalize_3"]}"), "#EOF"]);

        int WageOf(Row ladder) => ladder.Whole("bonus_coins") + fights[ladder["tier"] + ladder["ladder"]].Sum(fight => fight.Whole("coins"));

        static IEnumerable<int> Filled(int[] wages) => wages.Concat(new int[(int)eLadders.MAX_LADDERS - wages.Length]);
    }

    static IEnumerable<string> Ladder(Row ladder, Row[] fights, Dictionary<string, Row> roster) =>
    [
        "#Ladder_Start",
        ladder["ladder"], $"{fights.Length}", ladder["energy_cost"], BossOf(fights), ladder["bonus_coins"], ladder["arena"],
        .. RuleNames.Of(ladder, least: 3, ladder["mind"]),
        .. fights.SelectMany(fight => Fight(fight, [.. Rivals(fight, roster)])),
        "#Ladder_End",
    ];

    /// <summary>The first robot of the last team.</summary>
    static string BossOf(Row[] fights) => fights is [.., var last] ? last["robots"].Split(Between)[0] : $"{eRobotCardName.none}";

    static IEnumerable<string> Fight(Row fight, string[] rivals) =>
    [
        "#Fight",
        string.Join(',', fight["fight"], rivals.Length, fight["max_xp"], fight["coins"]),
        .. rivals.SelectMany(rival => (string[])["#Opponent", rival]),
    ];

    /// <summary>Levels, and how much experience a robot gains from each one on.</summary>
    public static string[] Xp(Row row, string between) =>
        [$"1{between}{row["xp_1"]}", .. Enumerable.Range(2, 3).Select(i => $"{row[$"xp_{i}_from"]}{between}{row[$"xp_{i}"]}")];

    /// <summary>A line for each rival, in a fight of the career or of a challenge. The table has the team's average health and power; stronger robots get more of them.</summary>
    public static IEnumerable<string> Rivals(Row fight, Dictionary<string, Row> roster)
    {
        Row[] team = [.. fight["robots"].Split(Between).Select(robot => roster[robot])];
        string[] cards = [.. fight["cards"].Split(Between), .. Enumerable.Repeat($"{eOpponentSupportCard.None}", Cards)];
        return team.Select(robot => string.Join(',', robot["id"], robot["grade"], Math.Min(fight.Whole("level"), robot.Whole("max_level")), fight["rank"],
            ShareOf("health", robot), ShareOf("power", robot),
            fight["special_1_level"], fight["special_2_level"], fight["special_3_level"], "NORMAL", "NORMAL", cards[0], cards[1]));

        int ShareOf(string what, Row robot) => (int)MathF.Round(fight.Number(what) * (robot.Number(what) / team.Average(other => other.Number(what))));
    }

    /// <summary>The total rewards of a works, which its card in the menu shows.</summary>
    static string Total(Row tier, int[] wages, Row[] rewards)
    {
        return string.Join(',', tier["tier"], Points(eRewardTypes.GoldPoint), Points(eRewardTypes.DigiPoint) + wages.Sum(),
            Things(eRewardTypes.RobotCard) + Things(eRewardTypes.SupportCard), Things(eRewardTypes.Buff), wages.Length, 1);

        IEnumerable<Row> Of(eRewardTypes kind) => rewards.Where(reward => reward["type"] == $"{kind}");
        int Points(eRewardTypes kind) => Of(kind).Sum(reward => reward.Whole("value"));
        int Things(eRewardTypes kind) => Of(kind).Count();
    }
}
