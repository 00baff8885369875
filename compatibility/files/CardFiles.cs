namespace Clankdown.Compatibility.Files;

/// <summary>The robots that the shop may show, and support cards, but these only for other people's scripts: the game itself reads their table.</summary>
static class CardFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        yield return new("support_card/support_card_details.txt",
            [MadeFile.Note("support_cards"),
                .. Table.Rows("support_cards").SelectMany(r => SupportCardInfo.OfKind(r["card"]).Select(card => $"{card},{r["type"]},{r["fraction"]},{RobotOf(card)}")), "#EOF"]);
        yield return new("challenges/NewRobots.txt", RobotVisiblityHandler.Instance.oldRobots.Select(robot => $"{robot},"));    // this format allows no comments
    }

    static string RobotOf(eSupportCardID card) => $"{card}".Split('_')[0] is var robot and not "common" ? robot : "all";
}
