namespace Clankdown.Tools;

/// <summary>The robots that the shop may show, and support cards, but these only for other people's scripts: the game itself reads their table.</summary>
static class CardFiles
{
    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("support_card/support_card_details.txt",
            [MadeFile.Note("support_cards"),
                .. tables["support_cards"].Select(r => string.Join(',', r["card"], r["type"], r["fraction"], r["robots"])), "#EOF"]);
        HashSet<string> prizes = [.. tables["challenge_categories"].SelectMany(category => category["mega"].Split(':'))];
        yield return new("challenges/NewRobots.txt",
            tables["roster"].Where(r => !prizes.Contains(r["id"])).Select(r => r["id"] + ","));    // this format allows no comments
    }
}
