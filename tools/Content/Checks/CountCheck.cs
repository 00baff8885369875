namespace Clankdown.Tools;

/// <summary>Checks that numbers in different rows and tables agree.</summary>
static class CountCheck
{
    const int Percent = 100, TasksOnPage = 3, DaysOfYear = 365;

    public static void Find()
    {
        foreach (Row quest in Table.Rows("quests").GroupBy(quest => (quest["tier"], quest["set"])).SelectMany(set => set.Skip(TasksOnPage).Take(1)))
            quest.Wrong("set", quest["set"], $"has too many tasks: {TasksOnPage} fit on the page");
        foreach (Row category in Table.Rows("challenge_categories"))
        {
            int groups = Table.Rows("challenges").Where(challenge => challenge["category"] == category["key"]).DistinctBy(challenge => challenge["group"]).Count();
            if (groups != category["mega"].Split(':').Length)
                category.Wrong("mega", category["mega"], $"should be {groups} robots, one for each group of challenges");
        }
        foreach (Row fight in Table.Rows("fights").Where(fight => !IsLadderIn("ladders", fight)))
            fight.Wrong("ladder", fight["ladder"], $"of {fight["tier"]} has no row in ladders.csv");
        foreach (Row ladder in Table.Rows("ladders").Where(ladder => !IsLadderIn("fight_rewards", ladder)))
            ladder.Wrong("ladder", ladder["ladder"], $"of {ladder["tier"]} has no reward in fight_rewards.csv");
        foreach (Row reward in Table.Rows("fight_rewards").Where(reward => !Table.Rows("fights").Any(fight => Pays(fight, reward))))
            reward.Wrong("fight", reward["fight"], $"of {reward["tier"]}, {reward["ladder"]} has no row in fights.csv");
        foreach (Row mind in Table.Rows("minds"))
            foreach (string pair in (string[])["rest", "blows"])
                if (mind.Number($"{pair}_min") > mind.Number($"{pair}_max"))
                    mind.Wrong($"{pair}_min", mind[$"{pair}_min"], $"is above {pair}_max");
        foreach (Row season in Table.Rows("seasons"))
            if ((DayOf(season["last"]) - DayOf(season["first"]) + DaysOfYear) % DaysOfYear > DaysOfYear / 2)
                season.Wrong("last", season["last"], "is more than half a year after first: are they swapped?");
        CheckOrder(Table.Rows("tiers"), "tier");
        CheckOrder(Table.Rows("ladders"), "ladder", "tier");
        CheckOrder(Table.Rows("fights"), "fight", "tier", "ladder");
        CheckOrder(Table.Rows("challenge_fights"), "fight", "challenge");
        CheckOrder(Table.Rows("daily_rewards"), "day");
        CheckChances();

        static bool Pays(Row fight, Row reward) =>
            fight["tier"] == reward["tier"] && (reward["ladder"] is "" || reward["ladder"] == fight["ladder"]) && (reward["fight"] is "" || reward["fight"] == fight["fight"]);

        static int DayOf(string date) => DateTime.ParseExact(date, "MM-dd", null).DayOfYear;

        static bool IsLadderIn(string table, Row row) => Table.Rows(table).Any(other => (other["tier"], other["ladder"]) == (row["tier"], row["ladder"]));
    }

    /// <summary>Checks that the rows of each group are numbered from 1 without a gap: "Fight1", "Fight2" …</summary>
    static void CheckOrder(IEnumerable<Row> rows, string field, params string[] group)
    {
        foreach (IGrouping<string, Row> counted in rows.GroupBy(row => string.Join(' ', group.Select(name => row[name]))))
            foreach (var (i, row) in counted.Index())
                if (string.Concat(row[field].Where(char.IsDigit)) != $"{i + 1}")
                {
                    row.Wrong(field, row[field], $"should be number {i + 1}");
                    break;
                }
    }

    /// <summary>Checks that chances add up to 100.</summary>
    static void CheckChances()
    {
        Check(Table.Rows("pack_lists").GroupBy(row => row["list"]), "weight");
        Check(Table.Rows("packs").GroupBy(row => row["pack"]), "chance_gold");
        Check(Table.Rows("packs").GroupBy(row => row["pack"]), "chance_digi");

        static void Check(IEnumerable<IGrouping<string, Row>> groups, string field)
        {
            foreach (IGrouping<string, Row> group in groups)
                if (group.Sum(row => row.Whole(field)) is var sum and not Percent)
                    group.First().Wrong(field, group.First()[field], $"and the others of \"{group.Key}\" add up to {sum}, not {Percent}");
        }
    }
}
