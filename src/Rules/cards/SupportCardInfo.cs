namespace Clankdown.Rules;

/// <summary>All support cards, and what those of the player add to a robot.</summary>
public sealed class SupportCardInfo
{
    public SupportCardInfo()
    {
        foreach (Row row in Table.Rows("support_cards"))
            if (row.Text("card", out string kind) & row.Enum("type", out eSupportCardType type) & row.Share("fraction", out float fraction))
                foreach (eSupportCardID id in OfKind(kind))
                    SupportCardList[id] = new()
                    {
                        m_eSupportCardId = id,
                        m_eSupportCardType = type,
                        m_fPercentage = fraction,
                        m_RobotNameList = Enum.TryParse($"{id}".Split('_')[0], out eRobotCardName robot) ? [robot] : [],
                    };
    }

    /// <summary>The cards of a row in the table: one for all robots (common_XPCard1), or one of each robot (bubbles_HealthCard).</summary>
    public static IEnumerable<eSupportCardID> OfKind(string kind) =>
        Enum.GetValues<eSupportCardID>().Where(card => $"{card}".EndsWith($"_{kind}", StringComparison.Ordinal));

    public static SupportCardInfo Instance => App.State<SupportCardInfo>();

    public Dictionary<eSupportCardID, StructSupportCard> SupportCardList { get; } = [];

    /// <summary>The cards made for a robot.</summary>
    public List<StructSupportCard> GetSupportCardListForRobot(eRobotCardName robot) => [.. SupportCardList.Values.Where(card => card.m_RobotNameList.Contains(robot))];

    /// <summary>The player's cards of a kind that help this robot, including those for any robot.</summary>
    internal static IEnumerable<StructSupportCard> OwnedFor(eRobotCardName robot, eSupportCardType type) =>
        Details(Saved.Game.OwnSupportCardNameList).Where(card => card.m_eSupportCardType == type && card.Helps(robot));

    /// <summary>What the overclocked cards add to a robot, as a fraction.</summary>
    public static float BoostFor(eRobotCardName robot, eSupportCardType type) =>
        Details(Saved.Game.Boosts).Where(card => card.m_eSupportCardType == type && card.Helps(robot)).Sum(card => card.m_fPercentage);

    /// <summary>What the overclocked cards make of a robot's armour and power.</summary>
    internal static APS Overclocked(eRobotCardName robot, APS strength) =>
        new(strength.Armor * (1 + BoostFor(robot, eSupportCardType.Health)), strength.Power * (1 + BoostFor(robot, eSupportCardType.Damage)));

    /// <summary>What all the player's cards of a kind add, as a fraction; overclocked ones count double.</summary>
    public static float BonusOf(eSupportCardType type) =>
        Details(Saved.Game.OwnSupportCardNameList).Where(card => card.m_eSupportCardType == type)
            .Sum(card => card.m_fPercentage * (card.IsOverclocked ? 2 : 1));

    static IEnumerable<StructSupportCard> Details(List<eSupportCardID> ids) => ids.Select(id => id.Info).OfType<StructSupportCard>();
}
