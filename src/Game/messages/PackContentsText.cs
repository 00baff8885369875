/*
 * Turns a pack's item list into the text shown with its offer. Of assigns each item to a line
 * through LineOf, words it through Say, and joins the groups below a heading. Nothing is stored
 * between calls; names come from the text tables and the robot and support card catalogues.
 */
namespace Clankdown.Game;

/// <summary>Describes the contents of a pack in a few lines: robots, support cards, points and energy, then each buff on a line of its own.</summary>
static class PackContentsText
{
    /// <summary>
    /// Declaration order is display order, because Of sorts the groups by this value.
    /// </summary>
    enum Line
    {
        Robots,
        SupportCards,
        Gold,
        DigiPoints,
        Energy,
        Buffs,
    }

    public static string Of(StructPackInfo? pack)
    {
        // A null pack counts as empty, leaving just the heading and its line break. Items keep
        // their pack order within a line: gold, robot A, robot B gives "A, B", then the gold.
        IEnumerable<string> lines = (pack?.m_objPackContentsList ?? [])
            .Select(item => (Line: LineOf(item.categoryName), Item: item))
            .Where(entry => entry.Line != null)
            .GroupBy(entry => entry.Line, entry => Say(entry.Item))
            .OrderBy(line => line.Key)
            .Select(line => string.Join(line.Key == Line.Buffs ? "\n" : ", ", line));
        return Texts.Of("custom_pack_includes_text") + "\n" + string.Join('\n', lines);
    }

    /// <summary>
    /// Null drops the item from the text, so a new category needs an arm here and wording in Say.
    /// </summary>
    static Line? LineOf(eProductCategory category) => category switch
    {
        eProductCategory.ROBOT_CARD => Line.Robots,
        eProductCategory.SUPPORT_CARD => Line.SupportCards,
        eProductCategory.GOLD_POINTS => Line.Gold,
        eProductCategory.DIGI_POINTS => Line.DigiPoints,
        eProductCategory.ENERGY => Line.Energy,
        eProductCategory.BUFF => Line.Buffs,
        _ => null,
    };

    /// <summary>
    /// Of filters by LineOf first, so only buffs reach the last arm.
    /// </summary>
    static string Say(StructPackItem item) => item.categoryName switch
    {
        eProductCategory.ROBOT_CARD => Robot(item.Gift.Robot).ToUpperInvariant(),
        eProductCategory.SUPPORT_CARD => SupportCard(item.Gift.SupportCard),
        eProductCategory.GOLD_POINTS => Currency.Gold(item.quantity),
        eProductCategory.DIGI_POINTS => Currency.DigiPoints(item.quantity),
        eProductCategory.ENERGY => Currency.Energy(item.quantity),
        _ => $"{item.quantity} x {Texts.Of(item.itemName + "_title")}",
    };

    static string Robot(eRobotCardName robot) => Texts.Of($"{RobotCatalogue.Instance.Find(robot)?.robotName}_name");

    static string SupportCard(eSupportCardID id)
    {
        if (SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } card)
            return "";

        string type = card.m_eSupportCardType == eSupportCardType.coins
            ? Texts.Of("digipoint_text")
            : Texts.Capitals($"{card.m_eSupportCardType}_text".ToLowerInvariant());
        // A card bound to robots needs a non-empty name list; the first entry is the one named.
        string robot = card.m_eSupportCardInfluenceType == eSupportCardInfluenceType.Catagery_Robots
            ? Texts.Of($"{card.m_RobotNameList[0]}_name")
            : Texts.Of("all_robot_text");
        return Texts.Of("powercard_for_text").Replace("*", type).Replace("_", robot);
    }
}
