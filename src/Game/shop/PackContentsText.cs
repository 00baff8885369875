namespace Clankdown.Game;

/// <summary>Describes the contents of a pack in a few lines: robots, support cards, points and energy, then each buff on a line of its own.</summary>
static class PackContentsText
{
    static readonly eProductCategory[] Lines =
    [
        eProductCategory.ROBOT_CARD, eProductCategory.SUPPORT_CARD, eProductCategory.GOLD_POINTS,
        eProductCategory.DIGI_POINTS, eProductCategory.ENERGY, eProductCategory.BUFF,
    ];

    public static string Of(StructPackInfo? pack)
    {
        ILookup<eProductCategory, string> things = (pack?.m_objPackContentsList ?? []).ToLookup(item => item.categoryName, Say);
        IEnumerable<string> lines = Lines.Where(things.Contains).Select(line => string.Join(line == eProductCategory.BUFF ? "\n" : ", ", things[line]));
        return Texts.Of("custom_pack_includes_text") + "\n" + string.Join('\n', lines);
    }

    static string Say(StructPackItem item) => item.categoryName switch
    {
        eProductCategory.ROBOT_CARD => Texts.Capitals($"{item.itemName}_name"),
        eProductCategory.SUPPORT_CARD => SupportCard(item.Gift.SupportCard),
        eProductCategory.GOLD_POINTS => Currency.Gold(item.quantity),
        eProductCategory.DIGI_POINTS => Currency.DigiPoints(item.quantity),
        eProductCategory.ENERGY => Currency.Energy(item.quantity),
        _ => $"{item.quantity} x {Texts.Of(item.itemName + "_title")}",
    };

    static string SupportCard(eSupportCardID id)
    {
        if (id.Info is not { } card)
            return "";

        string type = card.m_eSupportCardType == eSupportCardType.coins
            ? Texts.Of("digipoint_text")
            : Texts.Capitals($"{card.m_eSupportCardType}_text".ToLowerInvariant());
        string robot = Texts.Of(card.IsForAll ? "all_robot_text" : $"{card.Robot}_name");
        return Texts.Say($"powercard_for_text|{type}|{robot}");
    }
}
