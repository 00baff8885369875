namespace Clankdown.Rules;

/// <summary>All support cards, which of them the player has, and what the overclocked ones add to a robot.</summary>
public sealed class SupportCardInfo
{
    const string AllRobots = "all";

    public SupportCardInfo()
    {
        foreach (Row row in Table.Rows("support_cards"))
        {
            List<eRobotCardName> robots = [];
            if (row.Enum("card", out eSupportCardID id) & row.Enum("type", out eSupportCardType type) & row.Float("fraction", out float fraction)
                & (row["robots"] == AllRobots || row.Enums("robots", out robots)))
                SupportCardList[id] = new() { m_eSupportCardId = id, m_eSupportCardType = type, m_fPercentage = fraction, m_RobotNameList = robots };
        }
    }

    public static SupportCardInfo Instance => App.State<SupportCardInfo>();

    /// <summary>So many cards are made for each robot.</summary>
    public static int CaregoryCards => 3;

    public Dictionary<eSupportCardID, StructSupportCard> SupportCardList { get; } = [];

    /// <summary>The cards made for a robot.</summary>
    public List<StructSupportCard> GetSupportCardListForRobot(eRobotCardName robot) =>
        [.. SupportCardList.Values.Where(card => !IsCommon(card)).SelectMany(card => Enumerable.Repeat(card, card.TimesFor(robot)))];

    public bool IsPlayerHaveBoostedCard(eRobotCardName robot) => Details(Boosted).Any(card => !IsCommon(card) && card.AppliesTo(robot));

    /// <summary>What the overclocked cards add to a robot, as a fraction.</summary>
    public float GetBoostPercentageForRobot(eRobotCardName robot, eSupportCardType type)
    {
        float sum = 0;
        foreach (eSupportCardID id in Boosted)
            if (SupportCardList.TryGetValue(id, out StructSupportCard? card) && card.m_eSupportCardType == type)
                sum += card.TimesFor(robot) * card.m_fPercentage;
        return sum;
    }

    /// <summary>The player's cards of a kind that help this robot, including those for any robot.</summary>
    internal IEnumerable<StructSupportCard> OwnedFor(eRobotCardName robot, eSupportCardType type) =>
        Details(Owned).Where(card => card.m_eSupportCardType == type && card.AppliesTo(robot));

    /// <summary>What all cards of a kind add, as a fraction; overclocked ones count double.</summary>
    public float BonusOf(eSupportCardType type)
    {
        float sum = 0;
        foreach (StructSupportCard card in Details(Owned))
            if (card.m_eSupportCardType == type)
                sum += card.m_fPercentage * (Boosted.Contains(card.m_eSupportCardId) ? 2 : 1);
        return sum;
    }

    /// <summary>Those of a robot's own cards that the player has.</summary>
    public List<StructSupportCard> GetOwnedSupportCardListForRobot(eRobotCardName robot) =>
        GetSupportCardListForRobot(robot).FindAll(card => card.m_eSupportCardId.IsOwned);

    /// <summary>Those cards of the player that help every robot.</summary>
    public List<StructSupportCard> GetCommonOwnedSupportCardListForRobot() => [.. Details(Owned).Where(IsCommon)];

    static List<eSupportCardID> Owned => PlayerGameData.Instance.OwnSupportCardNameList;

    /// <summary>The cards that are overclocked for the coming fight.</summary>
    static List<eSupportCardID> Boosted => PlayerGameData.Instance.Boosts;

    internal static bool IsCommon(StructSupportCard card) => card.m_eSupportCardInfluenceType == eSupportCardInfluenceType.All_Robots;

    internal IEnumerable<StructSupportCard> Details(List<eSupportCardID> ids) => ids.Select(id => id.Info).OfType<StructSupportCard>();
}
