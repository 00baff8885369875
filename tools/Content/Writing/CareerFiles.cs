namespace Clankdown.Tools;

/// <summary>The career: tiers, their ladders, all fights and whom one meets there.</summary>
static class CareerFiles
{
    static readonly string[] RivalColumns =
        ["robot", "grade", "level", "rank", "health", "damage", "sp1", "sp2", "sp3", "ai_first", "ai_later", "card_1", "card_2"];

    static readonly string[] TotalColumns = ["tier", "total_gold", "total_digi", "total_cards", "total_mods", "ladder_chests", "tier_chests"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IReadOnlyList<Row> tiers = tables["tiers"];
        foreach (Row tier in tiers)
        {
            yield return new($"data/TierData/{tier["tier"]}.txt",
                [tier["tier"], tier["ladders"], .. Enumerable.Range(1, 4).Select(i => tier[$"xp_row_{i}"].Replace(':', ','))]);
            yield return new($"data/TierData/{tier["tier"]}_Ladders.txt",
                [MadeFile.Note("ladders", "fights"), .. tables["ladders"].Where(r => r["tier"] == tier["tier"]).SelectMany(l => Ladder(l, tables)), "#EOF"]);
        }
        yield return new("data/TotalRewards/total_ladder_reward.txt",
            [MadeFile.Note("tiers"), .. tiers.Select(t => $"{t["tier"]},{t["digi_per_ladder"].Replace(':', ',')}"), "#EOF"]);
        yield return new("data/TotalRewards/total_tier_reward.txt",
            [MadeFile.Note("tiers"), .. tiers.Select(t => string.Join(',', TotalColumns.Select(c => t[c]))), "#EOF"]);
        yield return new("data/equalize_cost.txt",
            [MadeFile.Note("tiers"), .. tiers.Select(t => $"{t["tier"]},{t["equalize_1"]},{t["equalize_2"]},{t["equalize_3"]}"), "#EOF"]);
    }

    static IEnumerable<string> Ladder(Row ladder, DesignTables tables)
    {
        IEnumerable<Row> rivals = tables["fights"].Where(r => r["tier"] == ladder["tier"] && r["ladder"] == ladder["ladder"]);
        return
        [
            "#Ladder_Start",
            ladder["ladder"], ladder["fights"], ladder["energy_cost"], ladder["mini_boss"], ladder["bonus_coins"], ladder["arena"],
            .. Enumerable.Range(1, 3).Select(i => $"{ladder[$"modifier_{i}"]},{ladder[$"param_{i}"]}"),
            .. rivals.GroupBy(r => r["fight"]).SelectMany(Fight),
            "#Ladder_End",
        ];
    }

    static IEnumerable<string> Fight(IGrouping<string, Row> rivals)
    {
        Row fight = rivals.First();
        return
        [
            "#Fight",
            string.Join(',', fight["fight"], fight["opponents"], fight["max_xp"], fight["coins"]),
            .. rivals.SelectMany(r => (string[])["#Opponent", string.Join(',', RivalColumns.Select(c => r[c]))]),
        ];
    }
}
