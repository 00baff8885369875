/*
 * Builds the text that lists what is in a pack. Of groups the gifts by kind, with Say wording each
 * one, and then walks Lines, so the order of the text comes from that array and not from the pack.
 */
namespace Clankdown.Game;

/// <summary>Describes the contents of a pack in a few lines: robots, support cards, points and energy, then each buff on a line of its own.</summary>
static class PackContentsText
{
    /// <summary>
    /// A kind that is missing here is left out of the text, even if the pack contains it.
    /// </summary>
    static readonly eRewardTypes[] Lines =
    [
        eRewardTypes.RobotCard, eRewardTypes.SupportCard, eRewardTypes.GoldPoint,
        eRewardTypes.DigiPoint, eRewardTypes.EnergyCard, eRewardTypes.Buff,
    ];

    public static string Of(StructPackInfo? pack)
    {
        // A null pack gives an empty lookup, so only the heading and a line break remain.
        ILookup<eRewardTypes, string> things = (pack?.m_objPackContentsList ?? []).ToLookup(gift => gift.Kind, Say);
        IEnumerable<string> lines = Lines.Where(things.Contains).Select(line => string.Join(line == eRewardTypes.Buff ? "\n" : ", ", things[line]));
        return Texts.Of("custom_pack_includes_text") + "\n" + string.Join('\n', lines);
    }

    static string Say(Gift gift) => gift.Kind switch
    {
        eRewardTypes.RobotCard => Texts.Capitals(gift.Robot.NameTerm),
        eRewardTypes.SupportCard => SupportCard(gift.SupportCard),
        eRewardTypes.Buff => $"{gift.Amount} x {gift.Name}",
        _ => gift.Name,
    };

    static string SupportCard(eSupportCardID id)
    {
        // An unknown card becomes an empty entry, which still gets its comma in the joined line.
        if (id.Info is not { } card)
            return "";

        string type = card.m_eSupportCardType == eSupportCardType.coins
            ? Texts.Of("digipoint_text")
            : Texts.Capitals($"{card.m_eSupportCardType}_text".ToLowerInvariant());
        string robot = Texts.Of(card.IsForAll ? "all_robot_text" : card.Robot.NameTerm);
        return Texts.Say($"powercard_for_text|{type}|{robot}");
    }
}
