namespace Clankdown.Tools;

/// <summary>Whether tables that belong together agree in their numbers.</summary>
static class CountCheck
{
    const int Percent = 100;

    public static void Find(DesignTables tables)
    {
        foreach (Row tier in tables["tiers"])
            Compare(tier, "ladders", tables["ladders"].Count(l => l["tier"] == tier["tier"]));
        ILookup<string, Row> fights = tables["fights"].ToLookup(f => f["tier"] + f["ladder"]);
        foreach (Row ladder in tables["ladders"])
            Compare(ladder, "fights", fights[ladder["tier"] + ladder["ladder"]].Select(f => f["fight"]).Distinct().Count());
        foreach (IGrouping<string, Row> fight in tables["fights"].GroupBy(f => f["tier"] + f["ladder"] + f["fight"]))
            Compare(fight.First(), "opponents", fight.Count());

        foreach (Row set in tables["quest_sets"])
            Compare(set, "quests", tables["quests"].Count(q => q["section"] == set["section"] && q["set"] == set["set"]));
        foreach (Row category in tables["challenge_categories"])
        {
            Compare(category, "groups", tables["challenges"].Where(c => c["category"] == category["key"]).Select(c => c["group"]).Distinct().Count());
            Compare(category, "groups", category["mega"].Split('_').Length);
        }
        CheckRewards(tables);
        CheckChances(tables);
    }

    /// <summary>What the tier's card promises is what its fights, ladders and rewards pay together.</summary>
    static void CheckRewards(DesignTables tables)
    {
        ILookup<string, Row> rewards = tables["fight_rewards"].ToLookup(r => r["tier"] + r["type"]);
        ILookup<string, Row> ladders = tables["ladders"].ToLookup(l => l["tier"]);
        Dictionary<string, int> wages = tables["fights"].DistinctBy(f => f["tier"] + f["ladder"] + f["fight"])
            .GroupBy(f => f["tier"] + f["ladder"]).ToDictionary(ladder => ladder.Key, ladder => ladder.Sum(f => Number(f, "coins")));
        foreach (Row tier in tables["tiers"])
        {
            int[] pay = [.. ladders[tier["tier"]].Select(l => wages[l["tier"] + l["ladder"]] + Number(l, "bonus_coins"))];
            Compare(tier, "total_gold", rewards[tier["tier"] + eRewardTypes.GoldPoint].Sum(r => Number(r, "value_1")));
            Compare(tier, "total_digi", rewards[tier["tier"] + eRewardTypes.DigiPoint].Sum(r => Number(r, "value_1")) + pay.Sum());
            Compare(tier, "total_cards", rewards[tier["tier"] + eRewardTypes.RobotCard].Count() + rewards[tier["tier"] + eRewardTypes.SupportCard].Count());
            Compare(tier, "total_mods", rewards[tier["tier"] + eRewardTypes.Buff].Count());
            Compare(tier, "ladder_chests", pay.Length);
            string perLadder = string.Join(':', pay.Concat(new int[(int)eLadders.MAX_LADDERS - pay.Length]));
            if (tier["digi_per_ladder"] != perLadder)
                tier.Wrong("digi_per_ladder", tier["digi_per_ladder"], $"should be {perLadder}");
        }
    }

    /// <summary>Chances are shares of a hundred.</summary>
    static void CheckChances(DesignTables tables)
    {
        foreach (IGrouping<string, Row> group in tables["packs"].Where(r => r["count"] != "0").GroupBy(r => r["pack"] + r["set"] + r["group"]))
            if (group.Sum(r => Number(r, "weight")) != Percent)
                group.First().Wrong("weight", group.First()["weight"], $"is part of {group.Sum(r => Number(r, "weight"))} in place of {Percent}");
        foreach (IGrouping<string, Row> pack in tables["packs"].GroupBy(r => r["pack"]))
            foreach (string field in (string[])["weight_gold", "weight_digi"])
                if (pack.GroupBy(r => r["set"]).Sum(set => Number(set.First(), field)) != Percent)
                    pack.First().Wrong(field, pack.First()[field], $"and the chances of the other sets do not make {Percent}");
        foreach (Row choice in tables["mind_choices"])
            foreach (string level in (string[])["losing", "winning"])
                CheckWeights(choice, level);
    }

    static void CheckWeights(Row choice, string level)
    {
        string[] weights = choice[level].Split(' ');
        int choices = choice["#choices"].Split(' ').Length;
        double sum = weights.Sum(Numeral.Read);
        bool maySave = choice["when"].StartsWith(MindFiles.Special, StringComparison.Ordinal);        // what is left of the hundred is the chance to wait for a better one
        if (weights.Length != choices)
            choice.Wrong(level, choice[level], $"should be {choices} numbers, one for each of: {choice["#choices"]}");
        else if (sum > Percent || sum < Percent && !maySave)
            choice.Wrong(level, choice[level], $"do not make {Percent}");
    }

    static void Compare(Row row, string field, int count)
    {
        if (Number(row, field) != count)
            row.Wrong(field, row[field], $"should be {count}");
    }

    static int Number(Row row, string field) => row.Int(field, out int number) ? number : 0;
}
