namespace Clankdown.Tools;

/// <summary>Support cards, and the robots that the shop may show.</summary>
static class CardFiles
{
    /// <summary>Robots from other sources are hidden in the shop until the player owns them.</summary>
    static readonly string[] ShownSources = ["shop", "starter"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/support_card/support_card_details.txt",
            [MadeFile.Note("support_cards"),
                .. tables["support_cards"].Select(r => string.Join(',', r["card"], r["type"], r["fraction"], r["robots"])), "#EOF"]);
        yield return new("data/challenges/NewRobots.txt",
            tables["roster"].Where(r => ShownSources.Contains(r["source"]) || r["unsold"] != "").Select(r => r["id"] + ","))    // this format allows no comments
        { Source = MadeFile.Tables("roster") };
    }
}
