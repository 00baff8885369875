using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>The keys of all texts that the game uses, with the places where it does.</summary>
static partial class Terms
{
    static readonly string[] OfTier =
        ["boss_name_", "tier_intro_", "locked_", "tier_complete_", "locked_ladder_", "leaving_current_progression_"];

    /// <summary>Keys that contain the value of a table's {column}, or {-column} in lower case.</summary>
    static readonly (string Table, string Terms)[] Built =
    [
        ("roster", "{id}_name {id}_biograhy_text {id}_end {id}_ability_text {id}_sp1_title {id}_sp2_title {id}_sp3_title "
            + "{id}_sp1_text {id}_sp2_text {id}_sp3_text"),
        ("skills", "{id}_text {id}_disc_text"),
        ("buffs", "{buff}_title {buff}_desc"),
        ("packs", "{pack}"),
        ("achievements", "title_{-name}_0 title_{-name}_1 title_{-name}_2 lock_achievement_{-name}_0 lock_achievement_{-name}_1 "
            + "lock_achievement_{-name}_2 unlock_achievement_{-name}_0 unlock_achievement_{-name}_1 unlock_achievement_{-name}_2"),
        ("scoreboards", "board_{board}"),
        ("challenge_categories", "{key}_name {key}_desc {key}_unlock"),
        ("challenges", "{key}_name {key}_desc {condition}_text"),
        ("ladders", "{tier}_intro_{ladder} {arena}"),
        ("tiers", string.Join(' ', OfTier.Select(start => start + "{tier}"))),
    ];

    static readonly Lazy<(string Place, string Term)[]> OfCode = new(() => [.. SourceCode.Files.SelectMany(file => Search(file.Name, file.Text, InCode()))]);

    public static IEnumerable<(string Place, string Term)> Of()
    {
        foreach (string language in Texts.Languages)
            yield return ("content/screens/setting_screen.xml", $"ui_language_{language}");
        foreach (var (name, terms) in Built)
            foreach (Row row in Table.Rows(name))
                foreach (string term in terms.Split(' '))
                    yield return ($"content/tables/{name}.csv:{row.Line}", Column().Replace(term, found => Filled(found, row)));
        foreach (Row row in Table.Rows("ladders"))
            yield return ($"content/tables/ladders.csv:{row.Line}", $"circuit_intro_text_{row["tier"]["Tier".Length..]}_{row["ladder"]["Ladder_".Length..]}");
        foreach (Row row in Table.Rows("quests"))
            foreach (string end in (string[])["intro", "outro", row["quest"], row["quest"] + "_hint"])
                yield return ($"content/tables/quests.csv:{row.Line}", QuestCheck.TextsOfList(row) + end);
        foreach (Row row in Table.Rows("challenge_fights"))
            foreach (string term in TextsOfChallenge(row))
                yield return ($"content/tables/challenge_fights.csv:{row.Line}", term);
        foreach (Row row in Table.Rows("prices"))
            if (row["category"] is nameof(eProductCategory.PACK_DATA))
            {
                yield return ($"content/tables/prices.csv:{row.Line}", row["item"]);
                if (Strings.FindMember<ePackCardID>(row["item"]) is { } pack && GachaSystem.IsCrate(pack))
                    yield return ($"content/tables/prices.csv:{row.Line}", GachaSystem.ContentTerm(pack));
            }
            else if (row["category"] is nameof(eProductCategory.GOLD_POINTS) or nameof(eProductCategory.ENERGY) or nameof(eProductCategory.FREE_GOLD) or nameof(eProductCategory.FREE_ENERGY))
                yield return ($"content/tables/prices.csv:{row.Line}", row["item"] + "_text");
    }

    /// <summary>The texts that describe a fight of a challenge: its tasks and its special rule.</summary>
    static IEnumerable<string> TextsOfChallenge(Row fight) =>
    [
        $"{eRewardConditions.WIN_FIGHT}_text",
        .. ((int[])[2, 3]).Select(task => CReward.TextOf(fight[$"condition_{task}"], fight[$"condition_value_{task}"])),
        .. SpecialRules.Read(fight).Keys.Select(rule => $"{rule}_text"),
    ];

    /// <summary>The keys in layouts and in the code.</summary>
    public static IEnumerable<(string Place, string Term)> Asked()
    {
        ContentFolder content = ContentFolder.Shipped;
        foreach (string name in content.List("screens"))
            foreach (var found in Search($"content/{name}.xml", Quoted.WithUsual(content.Text(name + ".xml") ?? ""), InLayout()))
                yield return found;
        foreach (var found in OfCode.Value)
            yield return found;
    }

    static IEnumerable<(string Place, string Term)> Search(string file, string text, Regex pattern) =>
        pattern.Matches(text).Select(found => ($"{file}:{text.AsSpan(0, found.Index).Count('\n') + 1}", found.Groups["term"].Value));

    static string Filled(Match column, Row row) =>
        column.Groups["small"].Success ? row[column.Groups["name"].Value].ToLowerInvariant() : row[column.Groups["name"].Value];

    [GeneratedRegex(@"\{(?<small>-)?(?<name>\w+)\}")]
    private static partial Regex Column();

    [GeneratedRegex(@"\b(?:text|hint|sample)=""(?<term>[^=""|{}$][^""|{}$]*)[""|]|=""(?<term>ui_\w+)""|@(?<term>\w+)@")]
    private static partial Regex InLayout();

    [GeneratedRegex(@"(?:Texts\.(?:Of|Say|Capitals)\(|\bTerm = )\$?""(?<term>[\w!]+)[""|]|""(?<term>(?:ui|retry|buff_needs)_\w+)[""|]|@(?<term>\w+_\w+)@")]
    private static partial Regex InCode();
}
